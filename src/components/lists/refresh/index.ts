export { RefreshableScrollView, type RefreshableScrollViewProps } from './RefreshableScrollView';
export { RefreshButton, type RefreshProps } from './RefreshButton';
