export { ReferralContainer as ReferralScreen } from './ReferralContainer';
