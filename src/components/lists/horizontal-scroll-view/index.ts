export { HorizontalScrollView } from './HorizontalScrollView';
export { useMouseScrolling } from './mouse-scrolling';
