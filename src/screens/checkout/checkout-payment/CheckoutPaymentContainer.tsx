import { useRouteParams } from '@/core/navigator';
import { CheckoutPaymentController } from './CheckoutPaymentController';

export function CheckoutPaymentContainer() {
  const { order, checkoutType } = useRouteParams<'CheckoutPayment'>();
  return <CheckoutPaymentController order={order} checkoutType={checkoutType} />;
}
