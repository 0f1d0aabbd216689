import { useAppSelector } from '@/core/store';
import { ReferralController } from './ReferralController';

export function ReferralContainer() {
  return <ReferralController user={useAppSelector(({ userProfile }) => userProfile.user)} />;
}
