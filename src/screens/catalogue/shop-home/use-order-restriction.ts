import { useEffect, useState } from 'react';
import { fetchDisableCheckouts } from '@/api/endpoints/checkout';
import { useRequestScope } from '@/api/scope';
import { useMinuteClock } from '@/components/hooks/use-minute-clock';
import { logger } from '@/core/logger';
import type { OrderMethod } from '@/core/order-method';
import { createThemeConfigReader } from '@/core/settings';
import { isStoreOpen } from '@/helpers/opening-hours';

const getThemeOption = createThemeConfigReader('screens.search');

/**
 * Returns why the customer can't order, or `undefined` if they can. Only checks this while the shop home is
 * the active route.
 */
export function useOrderRestriction(
  { store, commerceChannel, deliveryType }: OrderMethod,
  isActive: boolean,
) {
  const scope = useRequestScope();
  const [isStoreClosed, setStoreClosed] = useState(false);
  const checksOpeningHours = getThemeOption('checkStoreClosed', false) === true;
  useMinuteClock(checksOpeningHours);
  const isClosedNow = checksOpeningHours && !isStoreOpen(store);
  if (isActive && isClosedNow !== isStoreClosed) setStoreClosed(isClosedNow);

  // Identifies the request. After the store, channel or delivery type has changed, the previous result no
  // longer applies.
  const requestKey = JSON.stringify([store.code, commerceChannel, deliveryType]);
  const [disabledKey, setDisabledKey] = useState<string>();
  const checksCheckout = isActive && getThemeOption('checkCheckoutDisabled', false);
  useEffect(() => {
    if (!checksCheckout) return;
    fetchDisableCheckouts({ storeCodeEq: store.code, commerceChannelCodeEq: commerceChannel }, scope).then(
      ({ disableCheckouts }) => {
        const isDisabled = disableCheckouts.some(
          (entry) =>
            entry.commerceChannel?.code === commerceChannel && entry.deliveryType?.code === deliveryType,
        );
        setDisabledKey(isDisabled ? requestKey : undefined);
      },
      (failure) => failure && logger.warn('Failed to load the disabled checkouts', failure),
    );
    return () => scope.cancel();
  }, [checksCheckout, requestKey, store.code, commerceChannel, deliveryType, scope]);

  if (isStoreClosed) return 'storeClosed';
  return disabledKey === requestKey ? 'checkoutDisabled' : undefined;
}
