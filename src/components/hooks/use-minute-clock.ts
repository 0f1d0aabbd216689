import { useCallback, useState } from 'react';
import { useFocusEffect } from '@/core/navigator';
import { serverNow } from '@/core/shop-clock';
import { useAppSelector } from '@/core/store';
import { onEachMinute } from '@/helpers/each-minute';
import { useOnForeground } from './use-foreground';

const minuteOf = (time: number) => Math.floor(time / 60_000);

/**
 * The server's time, renewed at each full minute while the screen is in front and on return to it, so that a screen
 * whose rules depend on the hour renders again; it also does when the opening hours of another day arrive. The second
 * value renews the time at once.
 */
export function useMinuteClock(isNeeded = true) {
  const [now, setNow] = useState(serverNow);
  const renew = useCallback(() => setNow(serverNow()), []);
  const stores = useAppSelector((state) => state.stores.stores);
  const [seen, setSeen] = useState(stores);
  if (seen !== stores) {
    setSeen(stores);
    renew();
  }
  // Within a minute nothing changes, and a screen that opens must not render twice.
  const follow = useCallback(
    () => setNow((last) => (minuteOf(last) === minuteOf(serverNow()) ? last : serverNow())),
    [],
  );
  useOnForeground(() => isNeeded && follow());
  useFocusEffect(
    useCallback(() => {
      if (!isNeeded) return undefined;
      follow();
      return onEachMinute(follow);
    }, [isNeeded, follow]),
  );
  return [now, renew] as const;
}
