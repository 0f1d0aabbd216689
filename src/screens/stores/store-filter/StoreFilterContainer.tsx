import { useAppSelector } from '@/core/store';
import { useFollowSettings } from '@/core/store/follow';
import { StoreFilterController } from './StoreFilterController';

export function StoreFilterContainer() {
  useFollowSettings();
  const metaDefinitions = useAppSelector((state) => state.metaDefinitions.metaDefinitions);
  const stores = useAppSelector((state) => state.stores.stores);
  return <StoreFilterController metaDefinitions={metaDefinitions} stores={stores} />;
}
