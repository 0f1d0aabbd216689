import { fetchOrder } from '@/api/endpoints/orders';
import { newRequestScope } from '@/api/scope';
import { navigator } from '@/core/navigator';
import type { Order } from '@/core/records';
import { isOrderClosed } from './order-status';

/**
 * Opens the payment of an order that was left unpaid, with the ways to pay as they are now. An order that has been
 * paid meanwhile is shown as completed. Tells whether there was anything to open: a declined order has nothing left.
 */
export async function continuePayment({ id }: Pick<Order, 'id'>, checkoutType?: string): Promise<boolean> {
  const schemaType = checkoutType === 'membership' ? checkoutType : undefined;
  const { order } = await fetchOrder({ id, includeGroups: ['checkout'], schemaType }, newRequestScope());
  if (isOrderClosed(order)) return false;
  navigator.navigate('CheckoutPaymentModal', { order, checkoutType });
  return true;
}
