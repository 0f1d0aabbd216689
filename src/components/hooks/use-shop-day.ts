import { useCallback, useEffect, useRef, useState } from 'react';
import { useFocusEffect } from '@/core/navigator';
import { shopNow } from '@/core/shop-clock';
import { NEW_DAY_LOAD_DELAY, onEachMinute } from '@/helpers/on-each-minute';
import { useOnForeground } from './use-foreground';
import { useStableCallback } from './use-stable-callback';

const getToday = () => shopNow().format('YYYY-MM-DD');

/**
 * Returns the shop's current date. Updates it at midnight while the screen is focused, and when the customer
 * returns to the screen.
 */
export function useShopDay(delay?: number) {
  const [day, setDay] = useState(getToday);
  const updateDay = useCallback(() => setDay(getToday()), []);
  useOnForeground(updateDay);
  useFocusEffect(
    useCallback(() => {
      updateDay();
      return onEachMinute(updateDay, delay);
    }, [updateDay, delay]),
  );
  return day;
}

/**
 * Calls the latest `listener` when a new day begins in the shop's time zone. Use this to reload data that can
 * change overnight, such as prices and coupons.
 */
export function useOnNewDay(listener: () => void) {
  const day = useShopDay(NEW_DAY_LOAD_DELAY);
  const previousDayRef = useRef(day);
  const handleNewDay = useStableCallback(listener);
  useEffect(() => {
    if (previousDayRef.current === day) return;
    previousDayRef.current = day;
    handleNewDay();
  }, [day, handleNewDay]);
}
