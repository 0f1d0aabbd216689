export { useMouseScrolling } from './mouse-scrolling';
export { HorizontalScrollView } from './Strip';
