import { useEffect, useRef } from 'react';
import { onBackKey } from '@/platform/back';

/** One press closes one layer: an open layer keeps the press from whatever lies beneath it. */
export function useBackKey(active: boolean, onBack?: () => void) {
  const latest = useRef(onBack);
  latest.current = onBack;
  useEffect(() => {
    if (!active) return;
    return onBackKey(() => {
      latest.current?.();
      return true;
    });
  }, [active]);
}
