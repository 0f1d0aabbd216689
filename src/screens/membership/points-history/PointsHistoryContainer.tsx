import { useAppSelector } from '@/core/store';
import { PointsHistoryController } from './PointsHistoryController';

export function PointsHistoryContainer() {
  return <PointsHistoryController stores={useAppSelector(({ stores }) => stores.stores)} />;
}
