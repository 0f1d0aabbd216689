import { useCallback, useEffect, useRef, useState } from 'react';
import { useFocusEffect } from '@/core/navigator';
import { shopNow } from '@/core/shop-clock';
import { LOADING_MARGIN, onEachMinute } from '@/helpers/each-minute';
import { useOnForeground } from './use-foreground';
import { useHandler } from './use-handler';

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
  const day = useShopDay(LOADING_MARGIN);
  const seen = useRef(day);
  const renew = useHandler(listener);
  useEffect(() => {
    if (seen.current === day) return;
    seen.current = day;
    renew();
  }, [day, renew]);
}
