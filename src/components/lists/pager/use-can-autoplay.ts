import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { device } from '@/platform/device';
import { prefersReducedMotion } from '@/platform/reduced-motion';

/**
 * Returns whether the pager may turn its pages automatically. Screen readers and the reduced motion setting
 * disable autoplay.
 */
export function useCanAutoplay(autoplay: boolean) {
  const [hasScreenReader, setHasScreenReader] = useState(false);
  useEffect(() => {
    // Skip this in browsers, where `isScreenReaderEnabled` always returns true.
    if (autoplay && device.os !== 'web')
      AccessibilityInfo.isScreenReaderEnabled().then(setHasScreenReader, () => {});
  }, [autoplay]);
  return autoplay && !hasScreenReader && !prefersReducedMotion();
}
