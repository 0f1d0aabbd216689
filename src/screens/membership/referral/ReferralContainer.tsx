import { useAppSelector } from '@/core/store';
import { useFollowSettings } from '@/core/store/follow';
import { ReferralController } from './ReferralController';

export function ReferralContainer() {
  useFollowSettings();
  return <ReferralController user={useAppSelector(({ userProfile }) => userProfile.user)} />;
}
