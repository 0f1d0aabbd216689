import { fetchOrder } from '@/api/endpoints/orders';
import { newRequestScope } from '@/api/scope';
import { navigator } from '@/core/navigator';
import type { Order } from '@/core/records';
import { isOrderClosed } from './order-status';

/**
 * Opens the payment screen for an unpaid order, with the currently available payment methods. If the order
 * has been paid in the meantime, the screen shows it as completed. If the order has been declined or
 * cancelled, returns false without opening the screen.
 */
export async function resumePayment({ id }: Pick<Order, 'id'>, checkoutType?: string): Promise<boolean> {
  const schemaType = checkoutType === 'membership' ? checkoutType : undefined;
  const { order } = await fetchOrder({ id, includeGroups: ['checkout'], schemaType }, newRequestScope());
  if (isOrderClosed(order)) return false;
  navigator.navigate('CheckoutPaymentModal', { order, checkoutType });
  return true;
}
