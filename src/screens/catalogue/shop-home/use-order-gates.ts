/*
 * Decides whether ordering is blocked by combining two checks, each of which a theme setting
 * switches on. The opening hours are evaluated during rendering, while the disabled checkouts come
 * from a request whose answer is kept in state. A closed store takes precedence over a disabled
 * checkout.
 */
import { useEffect, useState } from 'react';
import { fetchDisableCheckouts } from '@/api/endpoints/checkout';
import { useRequestScope } from '@/api/scope';
import { useMinuteClock } from '@/components/hooks/use-minute-clock';
import { logger } from '@/core/logger';
import type { OrderMethod } from '@/core/order-method';
import { createThemeConfigReader } from '@/core/settings';
import { isStoreOpen } from '@/helpers/opening-hours';

const config = createThemeConfigReader('screens.search');

/** What keeps the customer from ordering, if anything. It is checked only while the shop home is the active route. */
export function useOrderGates({ store, commerceChannel, deliveryType }: OrderMethod, isActive: boolean) {
  const scope = useRequestScope();
  const [storeClosed, setStoreClosed] = useState(false);
  const checksHours = config('checkStoreClosed', false) === true;
  useMinuteClock(checksHours);
  const isClosedNow = checksHours && !isStoreOpen(store);
  // Setting state while rendering makes React render again at once, and the comparison ends the
  // loop. While the hook is inactive, the last result stays.
  if (isActive && isClosedNow !== storeClosed) setStoreClosed(isClosedNow);

  // An answer counts only for the store, channel and delivery type that it was asked for.
  const asked = JSON.stringify([store.code, commerceChannel, deliveryType]);
  const [disabledFor, setDisabledFor] = useState<string>();
  const asks = isActive && config('checkCheckoutDisabled', false);
  useEffect(() => {
    if (!asks) return;
    fetchDisableCheckouts({ storeCodeEq: store.code, commerceChannelCodeEq: commerceChannel }, scope).then(
      ({ disableCheckouts }) => {
        const isDisabled = disableCheckouts.some(
          (entry) =>
            entry.commerceChannel?.code === commerceChannel && entry.deliveryType?.code === deliveryType,
        );
        // Storing the key instead of a boolean makes an old answer expire by itself. If store A
        // was disabled and the customer switches to store B, A's key no longer equals `asked`, so
        // the block disappears before B's answer arrives.
        setDisabledFor(isDisabled ? asked : undefined);
      },
      (failure) => failure && logger.warn('The disabled checkouts cannot be loaded', failure),
    );
    return () => scope.cancel();
  }, [asks, asked, store.code, commerceChannel, deliveryType, scope]);

  if (storeClosed) return 'storeClosed';
  return disabledFor === asked ? 'checkoutDisabled' : undefined;
}
