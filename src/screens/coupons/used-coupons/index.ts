export { UsedCouponsContainer as UsedCouponsScreen } from './UsedCouponsContainer';
