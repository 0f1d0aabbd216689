import { AccessibilityInfo } from 'react-native';

let isReduced = false;
const follow = (value: boolean) => {
  isReduced = value;
};

/** Called at start, since the system answers too late for whoever asks when something is about to move. */
export function subscribeToReducedMotion() {
  AccessibilityInfo.isReduceMotionEnabled().then(follow, () => {});
  AccessibilityInfo.addEventListener('reduceMotionChanged', follow);
}

/** Whether the customer has asked the system for less motion. Reanimated follows that setting by itself. */
export const prefersReducedMotion = () => isReduced;
