import type { ViewProps } from 'react-native';

export interface Pose {
  opacity?: number;
  x?: number;
  y?: number;
  /** In degrees. */
  rotation?: number;
}

export interface MovingViewProps extends ViewProps {
  /** Where the view is or moves to, from wherever it is at that moment. */
  at: Pose;
  /** Where it comes from when it is first rendered; by default it is there at once. */
  from?: Pose;
  duration: number;
  /** At the end of every movement that no other overtakes, whether the movement could be seen or not. */
  onEnd?: () => void;
}
