import { useEffect, useRef } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Milliseconds after a touch during which every URL that the page opens counts as a link press. */
const PRESS_TIMEOUT = 2000;

/**
 * Tracks whether the customer has just pressed a web view. The touches come from the native view, so the page
 * cannot fake them.
 */
export function usePressTracking() {
  const lastTouchTimeRef = useRef(Number.NEGATIVE_INFINITY);
  // Screen readers activate links without a touch. While a screen reader is on, every URL that the page opens
  // counts as a link press.
  const isScreenReaderOnRef = useRef(false);
  useEffect(() => {
    const handleScreenReaderChange = (isEnabled: boolean) => {
      isScreenReaderOnRef.current = isEnabled;
    };
    AccessibilityInfo.isScreenReaderEnabled().then(handleScreenReaderChange, () => {});
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', handleScreenReaderChange);
    return () => subscription.remove();
  }, []);

  const handleTouch = () => {
    lastTouchTimeRef.current = Date.now();
  };
  return {
    touchHandlers: { onTouchStart: handleTouch, onTouchEnd: handleTouch },
    // Compare the absolute difference, because the device's clock may have been set back since the touch.
    wasJustPressed: () =>
      isScreenReaderOnRef.current || Math.abs(Date.now() - lastTouchTimeRef.current) < PRESS_TIMEOUT,
  };
}
