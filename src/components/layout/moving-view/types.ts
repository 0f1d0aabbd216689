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
  /** In milliseconds. */
  duration: number;
  /** Milliseconds to wait before the view starts to move. Also applies if reduced motion is on. */
  delay?: number;
  /**
   * Called when the view has reached the target pose, even if the animation was skipped because of reduced
   * motion or a hidden browser tab. Not called for interrupted animations.
   */
  onEnd?: () => void;
}
