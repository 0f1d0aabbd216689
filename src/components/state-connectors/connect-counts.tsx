import type { ComponentType } from 'react';
import { useAppSelector } from '@/core/store';

type Counted = { count?: number | null };

/** The number of items in the cart; at a table, of those that are not ordered yet. */
export function connectCartItemsCount<Props extends Counted>(Component: ComponentType<Props>) {
  return function WithCartItemsCount(props: Omit<Props, 'count'>) {
    const count = useAppSelector(({ cart, orderMethod }) =>
      orderMethod.orderMethod.commerceType === 'dineIn' ? cart.dineInTotalItems : cart.totalItems,
    );
    return <Component {...(props as Props)} count={count ?? 0} />;
  };
}

/** The number of messages that nobody has read. */
export function connectNotificationsCount<Props extends Counted>(Component: ComponentType<Props>) {
  return function WithNotificationsCount(props: Omit<Props, 'count'>) {
    const count = useAppSelector(({ pushNotifications }) => pushNotifications.notifications.count);
    return <Component {...(props as Props)} count={count} />;
  };
}
