export { ApplyReferralCodeContainer as ApplyReferralCodeScreen } from './ApplyReferralCodeContainer';
