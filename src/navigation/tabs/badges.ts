import { Dot } from '@/components/dot';
import { connectCartItemsCount, connectNotificationsCount } from '@/components/state-connectors';

/** The dots of the tab items that have something to tell. */
export const badges = {
  CartBadge: connectCartItemsCount(Dot),
  NotificationsBadge: connectNotificationsCount(Dot),
};
