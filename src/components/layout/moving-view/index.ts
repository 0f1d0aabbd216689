export { MovingView } from './MovingView';
export type { MovingViewProps, Pose } from './types';
