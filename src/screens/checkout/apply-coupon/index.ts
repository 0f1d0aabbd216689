export { ApplyCouponContainer as ApplyCouponScreen } from './ApplyCouponContainer';
