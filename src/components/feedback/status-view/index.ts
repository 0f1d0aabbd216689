export { type LoadingOrFailedProps, StatusView } from './StatusView';
