import { useEffect, useRef } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Milliseconds after a touch during which requests count as a press by the customer. */
const PRESS_TIMEOUT = 2000;

/**
 * Tracks whether the customer has just pressed a web view. The touches come from the native view, so the page
 * cannot fake them.
 */
export function usePressTracking() {
  const lastTouchRef = useRef(Number.NEGATIVE_INFINITY);
  // Screen readers activate links without a touch. While a screen reader is on, every request counts as a
  // press.
  const hasScreenReaderRef = useRef(false);
  useEffect(() => {
    const handleScreenReaderChange = (isEnabled: boolean) => {
      hasScreenReaderRef.current = isEnabled;
    };
    AccessibilityInfo.isScreenReaderEnabled().then(handleScreenReaderChange, () => {});
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', handleScreenReaderChange);
    return () => subscription.remove();
  }, []);

  const handleTouch = () => {
    lastTouchRef.current = Date.now();
  };
  return {
    touchHandlers: { onTouchStart: handleTouch, onTouchEnd: handleTouch },
    // Compare the absolute difference, because the device's clock may have been set back since the touch.
    wasJustPressed: () =>
      hasScreenReaderRef.current || Math.abs(Date.now() - lastTouchRef.current) < PRESS_TIMEOUT,
  };
}
