/*
 * Wraps one dot component twice, under the keys that tab items name.
 */
import { Dot } from '@/components/feedback/dot';
import { connectCartItemsCount, connectNotificationsCount } from '@/components/hooks/state-connectors';

export const badges = {
  CartBadge: connectCartItemsCount(Dot),
  NotificationsBadge: connectNotificationsCount(Dot),
};
