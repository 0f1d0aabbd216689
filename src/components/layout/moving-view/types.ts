import type { ViewProps } from 'react-native';

export interface Pose {
  opacity?: number;
  x?: number;
  y?: number;
  /** In degrees. */
  rotation?: number;
}

export interface MovingViewProps extends ViewProps {
  /** The target pose; a change animates from the current one. */
  at: Pose;
  /** The pose to animate from on mount; without it there is no entry animation. */
  from?: Pose;
  duration: number;
  /** Called when an animation ends without being interrupted, also when it was not visible. */
  onEnd?: () => void;
}
