import { useEffect, useRef } from 'react';
import { AccessibilityInfo } from 'react-native';

/** How long after a touch a request still counts as its result, in milliseconds. */
const PRESS_LASTS = 2000;

/** Tells whether the customer has just pressed a web view. The page cannot forge the touches of its view. */
export function usePress() {
  const touchedAt = useRef(Number.NEGATIVE_INFINITY);
  // A screen reader activates a link without a touch.
  const hasScreenReader = useRef(false);
  useEffect(() => {
    const remember = (isEnabled: boolean) => {
      hasScreenReader.current = isEnabled;
    };
    AccessibilityInfo.isScreenReaderEnabled().then(remember, () => {});
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', remember);
    return () => subscription.remove();
  }, []);

  const touch = () => {
    touchedAt.current = Date.now();
  };
  return {
    touchHandlers: { onTouchStart: touch, onTouchEnd: touch },
    // The device's clock may have been set back since.
    isPressed: () => hasScreenReader.current || Math.abs(Date.now() - touchedAt.current) < PRESS_LASTS,
  };
}
