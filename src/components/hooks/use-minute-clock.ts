import { useCallback, useState } from 'react';
import { useFocusEffect } from '@/core/navigator';
import { serverNow } from '@/core/shop-clock';
import { useAppSelector } from '@/core/store';
import { onEachMinute } from '@/helpers/on-each-minute';
import { useOnForeground } from './use-foreground';

const toEpochMinutes = (time: number) => Math.floor(time / 60_000);

/**
 * Returns the server's time, and a function that updates it immediately. Use this on screens whose content
 * depends on the time of day. The time is also updated every minute while the screen is focused, when the
 * customer returns to the screen, and when new store data has loaded.
 */
export function useMinuteClock(isEnabled = true) {
  const [now, setNow] = useState(serverNow);
  const updateNow = useCallback(() => setNow(serverNow()), []);
  const stores = useAppSelector((state) => state.stores.stores);
  const [previousStores, setPreviousStores] = useState(stores);
  if (previousStores !== stores) {
    setPreviousStores(stores);
    updateNow();
  }
  // Keep the old value until the next minute begins, so that opening a screen doesn't render it twice.
  const updateOnNewMinute = useCallback(
    () =>
      setNow((previousTime) =>
        toEpochMinutes(previousTime) === toEpochMinutes(serverNow()) ? previousTime : serverNow(),
      ),
    [],
  );
  useOnForeground(() => isEnabled && updateOnNewMinute());
  useFocusEffect(
    useCallback(() => {
      if (!isEnabled) return undefined;
      updateOnNewMinute();
      return onEachMinute(updateOnNewMinute);
    }, [isEnabled, updateOnNewMinute]),
  );
  return [now, updateNow] as const;
}
