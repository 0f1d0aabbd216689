export { PointsHistoryContainer as PointsHistoryScreen } from './PointsHistoryContainer';
