/*
 * Reads the meta definitions and the stores from the app's state, from which the controller builds
 * the list of filters.
 */
import { useAppSelector } from '@/core/store';
import { StoreFilterController } from './StoreFilterController';

export function StoreFilterContainer() {
  const metaDefinitions = useAppSelector((state) => state.metaDefinitions.metaDefinitions);
  const stores = useAppSelector((state) => state.stores.stores);
  return <StoreFilterController metaDefinitions={metaDefinitions} stores={stores} />;
}
