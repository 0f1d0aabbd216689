export { ExpiredCouponsController as ExpiredCouponsScreen } from './ExpiredCouponsController';
