export { type LoadingOrFailedProps, StatusView, type StatusViewProps } from './StatusView';
