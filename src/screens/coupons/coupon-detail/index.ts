export { CouponDetailContainer as CouponDetailScreen } from './CouponDetailContainer';
