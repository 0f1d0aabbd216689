import { useCallback, useRef, useState } from 'react';
import { useFocusEffect, useNavigator } from '@/core/navigator';
import { shopNow } from '@/core/shop-clock';
import { NEW_DAY_LOAD_DELAY, onEachMinute } from '@/helpers/on-each-minute';
import { appState } from '@/platform/app-state';
import { useOnForeground } from './use-foreground';
import { useStableCallback } from './use-stable-callback';

const getToday = () => shopNow().format('YYYY-MM-DD');

/**
 * Calls `checkDay` every minute while the customer uses the screen, and whenever they return to it. Doesn't
 * call it while the screen is covered or the app is in the background.
 */
function useDayCheck(checkDay: () => void, delay?: number) {
  const navigator = useNavigator();
  useOnForeground(() => navigator.isFocused() && checkDay());
  useFocusEffect(
    useCallback(() => {
      checkDay();
      return onEachMinute(() => appState.current() === 'active' && checkDay(), delay);
    }, [checkDay, delay]),
  );
}

/**
 * Returns the shop's current date. Updates it at midnight while the customer uses the screen, and when they
 * return to it.
 */
export function useShopDay() {
  const [day, setDay] = useState(getToday);
  useDayCheck(useCallback(() => setDay(getToday()), []));
  return day;
}

/**
 * Calls the latest `listener` when a new day begins in the shop's time zone, or when the customer returns to
 * the screen after that. Use this to reload data that can change overnight, such as prices and coupons.
 * If the listener resolves to `false`, for example because the device is offline, calls it again after a
 * minute.
 */
export function useOnNewDay(listener: () => unknown) {
  const [initialDay] = useState(getToday);
  const handledDayRef = useRef(initialDay);
  const checkDay = useStableCallback(async () => {
    const previousDay = handledDayRef.current;
    const today = getToday();
    if (previousDay === today) return;
    handledDayRef.current = today;
    if ((await listener()) === false) handledDayRef.current = previousDay;
  });
  useDayCheck(checkDay, NEW_DAY_LOAD_DELAY);
}
