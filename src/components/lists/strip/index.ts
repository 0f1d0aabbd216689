export { useMouseScrolling } from './mouse-scrolling';
export { Strip } from './Strip';
