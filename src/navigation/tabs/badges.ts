import { Dot } from '@/components/feedback/dot';
import { connectCartItemsCount, connectNotificationsCount } from '@/components/hooks/state-connectors';

/** The dots of the tab items that have something to tell. */
export const badges = {
  CartBadge: connectCartItemsCount(Dot),
  NotificationsBadge: connectNotificationsCount(Dot),
};
