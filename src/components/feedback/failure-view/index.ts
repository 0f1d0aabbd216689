export { FailureView, type FailureViewProps, RetryOnReconnect } from './FailureView';
