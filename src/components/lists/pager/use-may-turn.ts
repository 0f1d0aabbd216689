import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { device } from '@/platform/device';

/** Pages do not turn by themselves for somebody who has asked for less motion, or who is having them read out. */
export function useMayTurn(autoplay: boolean) {
  const [wantsStillness, setWantsStillness] = useState(false);
  useEffect(() => {
    if (!autoplay) return;
    Promise.all([
      AccessibilityInfo.isReduceMotionEnabled(),
      // A browser cannot tell, and always says yes.
      device.os !== 'web' && AccessibilityInfo.isScreenReaderEnabled(),
    ]).then(
      (answers) => answers.includes(true) && setWantsStillness(true),
      () => {},
    );
  }, [autoplay]);
  return autoplay && !wantsStillness;
}
