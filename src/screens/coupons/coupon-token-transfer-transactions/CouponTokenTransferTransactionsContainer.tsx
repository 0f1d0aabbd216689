/*
 * Passes the route's `schemaType` to the controller as the list type, with 'default' for a missing
 * or empty value.
 */
import { useRouteParams } from '@/core/navigator';
import { CouponTokenTransferTransactionsController } from './CouponTokenTransferTransactionsController';

export function CouponTokenTransferTransactionsContainer() {
  const { schemaType } = useRouteParams<'CouponTokenTransferTransactionsHome'>();
  return <CouponTokenTransferTransactionsController type={schemaType || 'default'} />;
}
