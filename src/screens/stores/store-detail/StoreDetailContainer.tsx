import { useRouteParams } from '@/core/navigator';
import { useFollowSettings } from '@/core/store/follow';
import { StoreDetailController } from './StoreDetailController';

export function StoreDetailContainer() {
  useFollowSettings();
  const { storeId } = useRouteParams<'StoreDetail'>();
  return <StoreDetailController storeId={storeId} />;
}
