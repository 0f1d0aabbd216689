import { useCallback, useEffect, useRef, useState } from 'react';
import { useFocusEffect } from '@/core/navigator';
import { shopNow } from '@/core/shop-clock';
import { NEW_DAY_LOAD_DELAY, onEachMinute } from '@/helpers/each-minute';
import { useOnForeground } from './use-foreground';
import { useStableCallback } from './use-stable-callback';

const today = () => shopNow().format('YYYY-MM-DD');

/** Today's date in the shop, renewed at midnight while the screen is in front and on return to it. */
export function useShopDay(margin?: number) {
  const [day, setDay] = useState(today);
  const follow = useCallback(() => setDay(today()), []);
  useOnForeground(follow);
  useFocusEffect(
    useCallback(() => {
      follow();
      return onEachMinute(follow, margin);
    }, [follow, margin]),
  );
  return day;
}

/** Runs the latest listener on a new day in the shop, for what is out of date by then: prices, offers, coupons. */
export function useOnNewDay(listener: () => void) {
  const day = useShopDay(NEW_DAY_LOAD_DELAY);
  const seen = useRef(day);
  const renew = useStableCallback(listener);
  useEffect(() => {
    if (seen.current === day) return;
    seen.current = day;
    renew();
  }, [day, renew]);
}
