export { getRadioStep, PressableView, type PressableViewProps } from './PressableView';
