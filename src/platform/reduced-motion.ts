import { AccessibilityInfo } from 'react-native';

let isMotionReduced = false;
const setMotionReduced = (value: boolean) => {
  isMotionReduced = value;
};

/**
 * Starts to read the system's setting for reduced motion. Called on launch, because the system responds too
 * late to ask just before an animation.
 */
export function subscribeToReducedMotion() {
  AccessibilityInfo.isReduceMotionEnabled().then(setMotionReduced, () => {});
  AccessibilityInfo.addEventListener('reduceMotionChanged', setMotionReduced);
}

/** Whether reduced motion is on in the system's settings. Reanimated checks this setting by itself. */
export const prefersReducedMotion = () => isMotionReduced;
