import { useAppSelector } from '@/core/store';
import { AccountController } from './AccountController';

export function AccountContainer() {
  const { user, loyaltyInformation, loyaltyPointTransactions } = useAppSelector(
    ({ userProfile }) => userProfile,
  );
  const unreadCount = useAppSelector(({ pushNotifications }) => pushNotifications.notifications.count);
  const departments = useAppSelector(({ department }) => department.departments);
  const brands = useAppSelector(({ brand }) => brand.brands);
  return (
    <AccountController
      user={user}
      loyaltyInformation={loyaltyInformation}
      loyaltyPointTransactions={loyaltyPointTransactions}
      unreadCount={unreadCount}
      departments={departments}
      brands={brands}
    />
  );
}
