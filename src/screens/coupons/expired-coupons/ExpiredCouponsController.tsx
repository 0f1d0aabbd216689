/*
 * Loads the expired coupon tokens as a paged list and opens a pressed one in "usage" mode. The
 * filter is fixed, so unlike the other coupon lists this one passes no `query` option.
 */
import { fetchCouponTokens } from '@/api/endpoints/coupons';
import { usePagedList } from '@/components/lists/paged-list';
import { useNavigator } from '@/core/navigator';
import { ExpiredCouponsView } from './ExpiredCouponsView';

export function ExpiredCouponsController() {
  const navigator = useNavigator();
  const list = usePagedList('couponTokens', (scope) => fetchCouponTokens({ schemaType: 'expired' }, scope));
  return (
    <ExpiredCouponsView
      list={list}
      onPressItem={({ id }) =>
        navigator.navigate('ExpiredCouponDetail', { couponTokenId: id, mode: 'usage' })
      }
    />
  );
}
