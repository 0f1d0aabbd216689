/*
 * Subscribes the referral code form to the stored user, so that a saved code locks it.
 */
import { useAppSelector } from '@/core/store';
import { ApplyReferralCodeController } from './ApplyReferralCodeController';

export function ApplyReferralCodeContainer() {
  return <ApplyReferralCodeController user={useAppSelector(({ userProfile }) => userProfile.user)} />;
}
