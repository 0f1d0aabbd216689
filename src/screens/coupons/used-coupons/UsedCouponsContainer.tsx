/*
 * Passes on the route's `schemaType`, using "default" if it is missing or empty.
 */
import { useRouteParams } from '@/core/navigator';
import { UsedCouponsController } from './UsedCouponsController';

export function UsedCouponsContainer() {
  return <UsedCouponsController schemaType={useRouteParams<'UsedVouchersHome'>().schemaType || 'default'} />;
}
