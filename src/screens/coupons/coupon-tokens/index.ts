export { CouponTokensContainer as CouponTokensScreen } from './CouponTokensContainer';
