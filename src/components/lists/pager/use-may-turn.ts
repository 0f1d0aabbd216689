import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { device } from '@/platform/device';
import { prefersReducedMotion } from '@/platform/reduced-motion';

/** Autoplay is off with reduced motion or a screen reader. */
export function useMayTurn(autoplay: boolean) {
  const [isReadAloud, setReadAloud] = useState(false);
  useEffect(() => {
    // In a browser this always answers true.
    if (autoplay && device.os !== 'web')
      AccessibilityInfo.isScreenReaderEnabled().then(setReadAloud, () => {});
  }, [autoplay]);
  return autoplay && !isReadAloud && !prefersReducedMotion();
}
