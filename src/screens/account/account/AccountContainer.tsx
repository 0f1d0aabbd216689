import { useAppSelector } from '@/core/store';
import { AccountController } from './AccountController';

export function AccountContainer() {
  const { user, loyaltyInformation, loyaltyPointTransactions } = useAppSelector(
    ({ userProfile }) => userProfile,
  );
  const unreadCount = useAppSelector(({ pushNotifications }) => pushNotifications.notifications.count);
  return (
    <AccountController
      user={user}
      loyaltyInformation={loyaltyInformation}
      loyaltyPointTransactions={loyaltyPointTransactions}
      unreadCount={unreadCount}
    />
  );
}
