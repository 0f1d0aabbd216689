import { useCallback, useEffect, useRef } from 'react';
import { useFocusEffect, useNavigator } from '@/core/navigator';
import { onBackKey } from '@/platform/back';

/** Gives the header's back button and the back key to a step of paying. While it is busy, neither does anything. */
export function useCustomBack(goBack: () => void, isBusy: boolean) {
  const navigator = useNavigator<'CheckoutPayment'>();
  const latest = useRef({ goBack, isBusy });
  latest.current = { goBack, isBusy };
  const press = useCallback(() => {
    if (!latest.current.isBusy) latest.current.goBack();
    return true;
  }, []);

  useEffect(() => {
    navigator.setParams({ headerLeftOnPress: isBusy ? null : press });
  }, [navigator, isBusy, press]);
  useFocusEffect(useCallback(() => onBackKey(press), [press]));
}
