import { useEffect, useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { useMinuteClock } from '@/components/hooks/use-minute-clock';
import { logger } from '@/core/logger';
import type { OrderMethod } from '@/core/order-method';
import { createThemeConfigReader } from '@/core/settings';
import { isStoreOpen } from '@/helpers/opening-hours';
import { isCheckoutDisabled } from '@/services/checkout/disabled-checkout';
import { CacheChecksumService } from '@/services/system/cache-checksum-service';

const getThemeOption = createThemeConfigReader('screens.search');

/**
 * Returns why the customer can't order, or `undefined` if they can. Updates the result only while the shop
 * home is visible.
 */
export function useOrderRestriction(
  { code, store, commerceChannel, deliveryType }: OrderMethod,
  isShopHomeVisible: boolean,
) {
  const scope = useRequestScope();
  const [isStoreClosed, setStoreClosed] = useState(false);
  // Ignore the opening hours at a table, because this page leads to the bill, which diners may pay later.
  const checksOpeningHours = code !== 'dineIn' && getThemeOption('checkStoreClosed', false) === true;
  useMinuteClock(checksOpeningHours);
  const isStoreClosedNow = checksOpeningHours && !isStoreOpen(store);
  // Wait for new opening hours if they are loading. Otherwise, the notice could appear or disappear for a
  // moment, and the page would lose its state.
  const areStoresLoading = CacheChecksumService.find('stores')?.loading;
  if (isShopHomeVisible && !areStoresLoading && isStoreClosedNow !== isStoreClosed)
    setStoreClosed(isStoreClosedNow);

  // Identify the request by its inputs, so that its result is ignored after the store, channel or delivery
  // type has changed.
  const requestKey = JSON.stringify([store.code, commerceChannel, deliveryType]);
  const [disabledCheckoutKey, setDisabledCheckoutKey] = useState<string>();
  // While checkout is disabled, repeat the request every minute. The request on return can fail, because
  // phones often need a moment to reconnect.
  const [now] = useMinuteClock(disabledCheckoutKey === requestKey);
  const checksDisabledCheckouts = isShopHomeVisible && getThemeOption('checkCheckoutDisabled', false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `requestKey` covers the inputs, and `now` repeats the request
  useEffect(() => {
    if (!checksDisabledCheckouts) return;
    isCheckoutDisabled({ store, commerceChannel, deliveryType }, scope).then(
      (isDisabled) => setDisabledCheckoutKey(isDisabled ? requestKey : undefined),
      (failure) => failure && logger.warn('Failed to load the disabled checkouts', failure),
    );
    return () => scope.cancel();
  }, [checksDisabledCheckouts, requestKey, scope, now]);

  if (isStoreClosed) return 'storeClosed';
  return disabledCheckoutKey === requestKey ? 'checkoutDisabled' : undefined;
}
