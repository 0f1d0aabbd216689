import { useCallback, useEffect } from 'react';
import { useFocusEffect, useNavigator } from '@/core/navigator';
import { onBackKey } from '@/platform/back';
import { useLatest } from '@/platform/use-latest';

/**
 * Calls `goBack` when the customer presses the header's or the device's back button on a payment screen. Both
 * buttons do nothing while `isBusy` is true.
 */
export function useCustomBack(goBack: () => void, isBusy: boolean) {
  const navigator = useNavigator<'CheckoutPayment'>();
  const optionsRef = useLatest({ goBack, isBusy });
  const handleBack = useCallback(() => {
    if (!optionsRef.current.isBusy) optionsRef.current.goBack();
    return true;
  }, []);

  useEffect(() => {
    navigator.setParams({ headerLeftOnPress: isBusy ? null : handleBack });
  }, [navigator, isBusy, handleBack]);
  useFocusEffect(useCallback(() => onBackKey(handleBack), [handleBack]));
}
