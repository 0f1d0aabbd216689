import { useAppSelector } from '@/core/store';
import { useFollowSettings } from '@/core/store/follow';
import { CouponsController } from './CouponsController';

export function CouponsContainer() {
  useFollowSettings();
  const userId = useAppSelector(({ userProfile }) => userProfile.user.id);
  return <CouponsController key={userId} />;
}
