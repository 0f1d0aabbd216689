/*
 * Passes the store ID from the route to the controller.
 */
import { useRouteParams } from '@/core/navigator';
import { StoreDetailController } from './StoreDetailController';

export function StoreDetailContainer() {
  const { storeId } = useRouteParams<'StoreDetail'>();
  return <StoreDetailController storeId={storeId} />;
}
