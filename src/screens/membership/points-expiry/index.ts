export { PointsExpiryController as PointsExpiryScreen } from './PointsExpiryController';
