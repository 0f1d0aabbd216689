import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { device } from '@/platform/device';

/** Autoplay is off with reduced motion or a screen reader. */
export function useMayTurn(autoplay: boolean) {
  const [wantsStillness, setWantsStillness] = useState(false);
  useEffect(() => {
    if (!autoplay) return;
    Promise.all([
      AccessibilityInfo.isReduceMotionEnabled(),
      // In a browser this always answers true.
      device.os !== 'web' && AccessibilityInfo.isScreenReaderEnabled(),
    ]).then(
      (answers) => answers.includes(true) && setWantsStillness(true),
      () => {},
    );
  }, [autoplay]);
  return autoplay && !wantsStillness;
}
