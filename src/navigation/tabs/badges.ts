import { Dot } from '@/components/feedback/dot';
import { connectCartItemsCount, connectNotificationsCount } from '@/components/hooks/state-connectors';

/** The badges of the tab items. */
export const badges = {
  CartBadge: connectCartItemsCount(Dot),
  NotificationsBadge: connectNotificationsCount(Dot),
};
