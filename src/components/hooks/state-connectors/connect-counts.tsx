import type { ComponentType } from 'react';
import { type RootState, useAppSelector } from '@/core/store';

type Counted = { count?: number | null };

export const cartItemsCount = ({ cart, orderMethod }: RootState) =>
  (orderMethod.orderMethod.commerceType === 'dineIn' ? cart.dineInTotalItems : cart.totalItems) ?? 0;

export const unreadCount = ({ pushNotifications }: RootState) => pushNotifications.notifications.count;

/** Passes the number of cart items; at a table, the number of items not ordered yet. */
export function connectCartItemsCount<Props extends Counted>(Component: ComponentType<Props>) {
  return function WithCartItemsCount(props: Omit<Props, 'count'>) {
    return <Component {...(props as Props)} count={useAppSelector(cartItemsCount)} />;
  };
}

/** Passes the number of unread messages. */
export function connectNotificationsCount<Props extends Counted>(Component: ComponentType<Props>) {
  return function WithNotificationsCount(props: Omit<Props, 'count'>) {
    return <Component {...(props as Props)} count={useAppSelector(unreadCount)} />;
  };
}
