/*
 * Keys the coupon list by user id, so switching users remounts it with fresh state.
 */
import { useAppSelector } from '@/core/store';
import { CouponsController } from './CouponsController';

export function CouponsContainer() {
  const userId = useAppSelector(({ userProfile }) => userProfile.user.id);
  return <CouponsController key={userId} />;
}
