export { CouponTokenDetailContainer as CouponTokenDetailScreen } from './CouponTokenDetailContainer';
