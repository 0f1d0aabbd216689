export { RedeemCouponByCodeContainer as RedeemCouponByCodeScreen } from './RedeemCouponByCodeContainer';
