import type { ViewProps } from 'react-native';

export interface Pose {
  opacity?: number;
  x?: number;
  y?: number;
  /** In degrees. */
  rotation?: number;
}

export interface MovingViewProps extends ViewProps {
  /** The target pose. When it changes, the view moves there from its current pose. */
  pose: Pose;
  /** The pose from which the view animates on mount. Without it, the first render isn't animated. */
  initialPose?: Pose;
  duration: number;
  /**
   * Called when an animation ends without being interrupted, even if reduced motion or a hidden tab has
   * skipped it.
   */
  onEnd?: () => void;
}
