import { useCallback, useRef } from 'react';
import { fetchOrderStatus, fetchOrders } from '@/api/endpoints/orders';
import { useRequestScope } from '@/api/scope';
import { usePagedList } from '@/components/lists/paged-list';
import { useOnOrderPlaced } from '@/components/orders/placed-orders';
import { useFocusEffect, useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { Order } from '@/core/records';
import { rejectIfSessionExpired } from '@/services/account/member';
import { OrdersView } from './OrdersView';

/** The customer's orders, newest first. */
export function OrdersController() {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const list = usePagedList('orders', (pageScope) =>
    rejectIfSessionExpired(fetchOrders({}, pageScope), pageScope),
  );
  const { status, failure, refresh, refreshing, update } = list;
  useOnOrderPlaced(refresh);

  // The opened order may have been cancelled, and a whole refresh would lose the place in the list.
  const openedId = useRef<number>(undefined);
  useFocusEffect(
    useCallback(() => {
      const id = openedId.current;
      openedId.current = undefined;
      if (id === undefined) return;
      fetchOrderStatus({ id }, scope).then(
        ({ order }) =>
          update((orders) => orders.map((one) => (one.id === id ? withStatusOf(order, one) : one))),
        () => {},
      );
    }, [scope, update]),
  );

  const onOrderPress = useCallback(
    ({ id, referenceNumber }: Order) => {
      openedId.current = id;
      navigator.navigate('OrderDetail', { orderId: id, referenceNumber: referenceNumber ?? undefined });
    },
    [navigator],
  );

  switch (status) {
    case 'loading':
      return <OrdersView status={status} />;
    case 'failed':
      return <OrdersView status={status} failure={failure} onRetry={refresh} />;
    case 'empty':
      return (
        <OrdersView
          status={status}
          refreshing={refreshing}
          onRefresh={refresh}
          onEmptyScreenDonePress={() =>
            navigator.navigate(OrderMethodService.isValid() ? 'ShopHome' : 'OrderMethodModal')
          }
        />
      );
    case 'ready':
      return <OrdersView status={status} list={list} onOrderPress={onOrderPress} />;
  }
}

/** A status reply lacks the lines and prices that the row shows. */
const withStatusOf = (status: Order, order: Order): Order => ({
  ...order,
  ...status,
  shipments: order.shipments,
  priceDetails: order.priceDetails,
});
