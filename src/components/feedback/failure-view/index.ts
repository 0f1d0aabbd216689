export { FailureView, type FailureViewProps, SilentFailure } from './FailureView';
