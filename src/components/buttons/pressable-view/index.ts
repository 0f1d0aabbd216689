export { PressableView, type PressableViewProps } from './PressableView';
