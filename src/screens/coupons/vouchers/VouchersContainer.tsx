/*
 * Passes on the route's `schemaType`, or "default" if there is none.
 */
import { useRouteParams } from '@/core/navigator';
import { VouchersController } from './VouchersController';

export function VouchersContainer() {
  return <VouchersController schemaType={useRouteParams<'VouchersHome'>().schemaType || 'default'} />;
}
