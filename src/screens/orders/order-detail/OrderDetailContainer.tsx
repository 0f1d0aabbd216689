import { useRouteName, useRouteParams } from '@/core/navigator';
import { useAppSelector } from '@/core/store';
import { OrderDetailController } from './OrderDetailController';

export function OrderDetailContainer() {
  const { orderId, orderReferenceNumber, checkoutType, changedAt, unsettledAt } =
    useRouteParams<'OrderDetail'>();
  const routeName = useRouteName();
  const stores = useAppSelector(({ stores }) => stores.stores);
  return (
    <OrderDetailController
      {...{ orderId, orderReferenceNumber, checkoutType, changedAt, unsettledAt, stores }}
      isCheckoutComplete={routeName === 'CheckoutComplete' || routeName === 'DineInOrderComplete'}
    />
  );
}
