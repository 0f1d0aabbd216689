import { useAppSelector } from '@/core/store';
import { ReservationsController } from './ReservationsController';

export function ReservationsContainer() {
  const stores = useAppSelector((state) => state.stores.stores);
  return <ReservationsController stores={stores} />;
}
