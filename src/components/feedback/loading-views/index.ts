export { ListLoadingFooter } from './ListLoadingFooter';
export { LoadingOverlay, type LoadingOverlayProps } from './LoadingOverlay';
export { LoadingSpinner, type LoadingSpinnerProps } from './LoadingSpinner';
export { LoadingView, type LoadingViewProps } from './LoadingView';
