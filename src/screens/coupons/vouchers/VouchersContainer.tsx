import { useRouteParams } from '@/core/navigator';
import { useFollowSettings } from '@/core/store/follow';
import { VouchersController } from './VouchersController';

export function VouchersContainer() {
  useFollowSettings();
  return <VouchersController schemaType={useRouteParams<'VouchersHome'>().schemaType || 'default'} />;
}
