import { useCallback, useRef } from 'react';
import { fetchOrderStatus, fetchOrders } from '@/api/endpoints/orders';
import { useRequestScope } from '@/api/scope';
import { usePagedList } from '@/components/lists/paged-list';
import { useOnOrderPlaced } from '@/components/orders/order-placed-signal';
import { useFocusEffect, useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { Order } from '@/core/records';
import { rejectIfSessionExpired } from '@/services/account/member';
import { OrdersView } from './OrdersView';

/** Lists the customer's orders, newest first. */
export function OrdersController() {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const list = usePagedList(
    'orders',
    (pageScope) => rejectIfSessionExpired(fetchOrders({}, pageScope), pageScope),
    { revalidatesOnReturn: true },
  );
  const { refresh, updateItems } = list;
  useOnOrderPlaced(refresh);

  // When the customer returns to the list, update only the opened order, which may have been cancelled.
  // Refreshing the whole list would drop all pages except the first.
  const openedOrderIdRef = useRef<number>(undefined);
  useFocusEffect(
    useCallback(() => {
      const id = openedOrderIdRef.current;
      openedOrderIdRef.current = undefined;
      if (id === undefined) return;
      fetchOrderStatus({ id }, scope).then(
        ({ order }) =>
          updateItems((orders) =>
            orders.map((item) => (item.id === id ? mergeOrderStatus(order, item) : item)),
          ),
        () => {},
      );
    }, [scope, updateItems]),
  );

  const onOrderPress = useCallback(
    ({ id, referenceNumber }: Order) => {
      openedOrderIdRef.current = id;
      navigator.navigate('OrderDetail', { orderId: id, referenceNumber: referenceNumber ?? undefined });
    },
    [navigator],
  );

  return (
    <OrdersView
      list={list}
      onOrderPress={onOrderPress}
      onEmptyScreenDonePress={() =>
        navigator.navigate(OrderMethodService.isValid() ? 'ShopHome' : 'OrderMethodModal')
      }
    />
  );
}

/** Merges a status response into an order. Keeps the shipments and prices, which the response lacks. */
const mergeOrderStatus = (statusResponse: Order, order: Order): Order => ({
  ...order,
  ...statusResponse,
  shipments: order.shipments,
  priceDetails: order.priceDetails,
});
