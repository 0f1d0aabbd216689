import type { ComponentType } from 'react';
import { type RootState, useAppSelector } from '@/core/store';

type CountProps = { count?: number | null };

export const selectCartItemsCount = ({ cart, orderMethod }: RootState) =>
  (orderMethod.orderMethod.commerceType === 'dineIn' ? cart.dineInTotalItems : cart.totalItems) ?? 0;

export const selectUnreadCount = ({ pushNotifications }: RootState) => pushNotifications.notifications.count;

/**
 * Passes the number of cart items to the component as `count`. For dine-in orders, passes the number of items
 * in the basket instead.
 */
export function connectCartItemsCount<Props extends CountProps>(Component: ComponentType<Props>) {
  return function WithCartItemsCount(props: Omit<Props, 'count'>) {
    return <Component {...(props as Props)} count={useAppSelector(selectCartItemsCount)} />;
  };
}

/** Passes the number of unread messages to the component as `count`. */
export function connectNotificationsCount<Props extends CountProps>(Component: ComponentType<Props>) {
  return function WithNotificationsCount(props: Omit<Props, 'count'>) {
    return <Component {...(props as Props)} count={useAppSelector(selectUnreadCount)} />;
  };
}
