export { FailureView, type FailureViewProps } from './FailureView';
