import { useCallback, useState } from 'react';
import { useFocusEffect } from '@/core/navigator';
import { shopNow } from '@/core/shop-clock';
import { onEachMinute } from '@/helpers/each-minute';
import { useOnForeground } from './use-foreground';

const today = () => shopNow().format('YYYY-MM-DD');

/** Today's date in the shop, renewed at midnight while the screen is in front and on return to it. */
export function useShopDay() {
  const [day, setDay] = useState(today);
  const follow = useCallback(() => setDay(today()), []);
  useOnForeground(follow);
  useFocusEffect(
    useCallback(() => {
      follow();
      return onEachMinute(follow);
    }, [follow]),
  );
  return day;
}
