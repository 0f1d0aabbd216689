import type { ComponentType } from 'react';
import { type RootState, useAppSelector } from '@/core/store';

type CountProps = { count?: number | null };

export const selectCartItemsCount = ({ cart, orderMethod }: RootState) =>
  (orderMethod.orderMethod.commerceType === 'dineIn' ? cart.dineInTotalItems : cart.totalItems) ?? 0;

export const selectUnreadCount = ({ pushNotifications }: RootState) => pushNotifications.notifications.count;

/** Passes the number of cart items as `count`. For dine-in, this is the number of items in the basket. */
export function connectCartItemsCount<Props extends CountProps>(Component: ComponentType<Props>) {
  return function WithCartItemsCount(props: Omit<Props, 'count'>) {
    return <Component {...(props as Props)} count={useAppSelector(selectCartItemsCount)} />;
  };
}

/** Passes the number of unread messages as `count`. */
export function connectNotificationsCount<Props extends CountProps>(Component: ComponentType<Props>) {
  return function WithNotificationsCount(props: Omit<Props, 'count'>) {
    return <Component {...(props as Props)} count={useAppSelector(selectUnreadCount)} />;
  };
}
