import { useCallback, useEffect, useRef } from 'react';
import { useFocusEffect, useNavigator } from '@/core/navigator';
import { onBackKey } from '@/platform/back';

/**
 * Calls `goBack` when the customer presses the header's or the device's back button on a payment screen. Both
 * buttons do nothing while `isBusy` is true.
 */
export function useCustomBack(goBack: () => void, isBusy: boolean) {
  const navigator = useNavigator<'CheckoutPayment'>();
  const optionsRef = useRef({ goBack, isBusy });
  optionsRef.current = { goBack, isBusy };
  const handleBack = useCallback(() => {
    if (!optionsRef.current.isBusy) optionsRef.current.goBack();
    return true;
  }, []);

  useEffect(() => {
    navigator.setParams({ headerLeftOnPress: isBusy ? null : handleBack });
  }, [navigator, isBusy, handleBack]);
  useFocusEffect(useCallback(() => onBackKey(handleBack), [handleBack]));
}
