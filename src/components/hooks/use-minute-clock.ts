import { useCallback, useState } from 'react';
import { useFocusEffect } from '@/core/navigator';
import { serverNow } from '@/core/shop-clock';
import { useAppSelector } from '@/core/store';
import { onEachMinute } from '@/helpers/each-minute';
import { useOnForeground } from './use-foreground';

/**
 * The server's time, renewed at each full minute while the screen is in front and on return to it, so that a screen
 * whose rules depend on the hour renders again; it also does when the opening hours of another day arrive. The second
 * value renews the time at once.
 */
export function useMinuteClock(isNeeded = true) {
  const [now, setNow] = useState(serverNow);
  useAppSelector(({ stores }) => stores.stores);
  const renew = useCallback(() => setNow(serverNow()), []);
  useOnForeground(() => isNeeded && renew());
  useFocusEffect(
    useCallback(() => {
      if (!isNeeded) return undefined;
      renew();
      return onEachMinute(renew);
    }, [isNeeded, renew]),
  );
  return [now, renew] as const;
}
