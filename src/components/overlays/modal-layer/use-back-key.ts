import { useEffect, useRef } from 'react';
import { onBackKey } from '@/platform/back';

/** Handles the back key while `isActive` is true, and keeps it from the layers and the screen below. */
export function useBackKey(isActive: boolean, onBack?: () => void) {
  const onBackRef = useRef(onBack);
  onBackRef.current = onBack;
  useEffect(() => {
    if (!isActive) return;
    return onBackKey(() => {
      onBackRef.current?.();
      return true;
    });
  }, [isActive]);
}
