import { AccessibilityInfo } from 'react-native';

let isMotionReduced = false;
const setMotionReduced = (value: boolean) => {
  isMotionReduced = value;
};

/**
 * Subscribes to the system's reduced-motion setting. Call this on launch, because the setting can only be
 * read asynchronously, which would be too late just before an animation.
 */
export function subscribeToReducedMotion() {
  AccessibilityInfo.isReduceMotionEnabled().then(setMotionReduced, () => {});
  AccessibilityInfo.addEventListener('reduceMotionChanged', setMotionReduced);
}

/**
 * Whether reduced motion is on in the system's settings. Reanimated's animations don't need this, because the
 * library checks the setting itself.
 */
export const prefersReducedMotion = () => isMotionReduced;
