import { useRouteParams } from '@/core/navigator';
import { useFollowSettings } from '@/core/store/follow';
import { StoreLocatorController } from './StoreLocatorController';

export function StoreLocatorContainer() {
  useFollowSettings();
  return <StoreLocatorController {...useRouteParams<'StoreLocatorHome'>()} />;
}
