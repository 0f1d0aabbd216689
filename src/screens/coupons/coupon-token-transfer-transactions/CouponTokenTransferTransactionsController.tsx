/*
 * Loads the paged coupon transfers and hands them to the view, together with the navigation to the
 * coupons screen. The request carries no filter, so `type` affects the view and not what is
 * loaded. A failed load raises an alert.
 */
import { fetchCouponTokenTransferTransactions } from '@/api/endpoints/coupons';
import { usePagedList } from '@/components/lists/paged-list';
import { useNavigator } from '@/core/navigator';
import { alertErrorMessage } from '@/helpers/errors';
import { CouponTokenTransferTransactionsView } from './CouponTokenTransferTransactionsView';

export function CouponTokenTransferTransactionsController({ type }: { type: string }) {
  const navigator = useNavigator();
  const list = usePagedList(
    'couponTokenTransferTransactions',
    (scope) => fetchCouponTokenTransferTransactions({}, scope),
    { revalidatesOnReturn: true, onFailure: (failure) => alertErrorMessage(failure) },
  );
  return (
    <CouponTokenTransferTransactionsView
      list={list}
      type={type}
      onPressGoToCoupons={() => navigator.navigate('Coupons')}
    />
  );
}
