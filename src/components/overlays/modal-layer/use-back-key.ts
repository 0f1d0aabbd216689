import { useEffect } from 'react';
import { onBackKey } from '@/platform/back';
import { useLatest } from '@/platform/use-latest';

/** Handles the back key while `isActive` is true. Layers and screens below don't receive the key press. */
export function useBackKey(isActive: boolean, onBack?: () => void) {
  const onBackRef = useLatest(onBack);
  useEffect(() => {
    if (!isActive) return;
    return onBackKey(() => {
      onBackRef.current?.();
      return true;
    });
  }, [isActive]);
}
