/*
 * Loads coupon usages of one schema type and opens the pressed one with its id and time of use.
 */
import { fetchCouponUsages } from '@/api/endpoints/coupons';
import { useOnOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { usePagedList } from '@/components/lists/paged-list';
import { useNavigator } from '@/core/navigator';
import { UsedCouponsView } from './UsedCouponsView';

/** Lists the customer's used coupons, or their used vouchers if `schemaType` is "usedVouchers". */
export function UsedCouponsController({ schemaType }: { schemaType: string }) {
  const navigator = useNavigator();
  // `schemaType` is also given as the `query`, which ties the list to the type it was fetched for.
  const list = usePagedList('couponUsages', (scope) => fetchCouponUsages({ schemaType }, scope), {
    query: schemaType,
    revalidatesOnReturn: true,
  });
  // Redeeming or using a coupon elsewhere can make this list outdated, so a change notice
  // refreshes it.
  useOnOwnedCouponsChanged(list.refresh);
  return (
    <UsedCouponsView
      list={list}
      type={schemaType}
      onPressItem={({ id, createdAt }) =>
        navigator.navigate('UsedCouponDetail', { usedAt: createdAt, couponUsageId: id, mode: 'usage' })
      }
    />
  );
}
