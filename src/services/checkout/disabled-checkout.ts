import { fetchDisableCheckouts } from '@/api/endpoints/checkout';
import type { RequestScope } from '@/api/scope';
import type { OrderMethod } from '@/core/order-method';

/** Returns whether the order method's store has paused its orders. */
export async function isCheckoutDisabled(
  { store, commerceChannel, deliveryType }: Pick<OrderMethod, 'store' | 'commerceChannel' | 'deliveryType'>,
  scope?: RequestScope,
) {
  const { disableCheckouts } = await fetchDisableCheckouts(
    { storeCodeEq: store.code, commerceChannelCodeEq: commerceChannel },
    scope,
  );
  return disableCheckouts.some(
    (entry) => entry.commerceChannel?.code === commerceChannel && entry.deliveryType?.code === deliveryType,
  );
}
