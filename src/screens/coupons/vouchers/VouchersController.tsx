/*
 * Loads the customer's vouchers in a chosen order and handles sorting, errors and navigation for
 * the view. `sortBy` is the central state: it goes into the request, marks the selected option and
 * supplies the label of the sort button. Picking another option in the dialog changes it, and with
 * it the query.
 */
import { useState } from 'react';
import { fetchCouponTokens } from '@/api/endpoints/coupons';
import { useOnOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { usePagedList } from '@/components/lists/paged-list';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import { SystemSettingService } from '@/core/settings';
import { alertErrorMessage } from '@/helpers/errors';
import { VouchersView } from './VouchersView';

/**
 * Each pair holds the last part of a translation key and the sort value sent to the server. The
 * initial `sortBy` must be one of these values, or no option would be marked as selected.
 */
const SORT_OPTIONS = [
  ['mostRecent', 'created_at_desc'],
  ['earliestExpirationDate', 'expires_at_asc'],
  ['latestExpirationDate', 'expires_at_desc'],
] as const;

export function VouchersController({ schemaType }: { schemaType: string }) {
  const navigator = useNavigator();
  const [sortBy, setSortBy] = useState<string>('created_at_desc');
  const query = { schemaType, sortBy };
  const list = usePagedList('couponTokens', (scope) => fetchCouponTokens(query, scope), {
    query,
    revalidatesOnReturn: true,
    // The list can also reload while another screen is in front, and an alert about it would be
    // out of place there.
    onFailure: (failure) => navigator.isFocused() && alertErrorMessage(failure),
  });
  // Refreshes the list when coupons change elsewhere, for example after a code is redeemed.
  useOnOwnedCouponsChanged(list.refresh);

  const sortOptions = SORT_OPTIONS.map(([name, value]) => ({
    label: t(`screens.vouchers.sortBy.options.${name}`),
    value,
    selected: value === sortBy,
  }));

  return (
    <VouchersView
      list={list}
      schemaType={schemaType}
      twoColumns={SystemSettingService.getThemeConfig('screens.myVouchers.twoColumns', false)}
      sortLabel={sortOptions.find(({ selected }) => selected)?.label ?? ''}
      onPressSort={() =>
        navigator.navigate('SelectorDialog', {
          title: t('screens.vouchers.sortBy.title'),
          data: sortOptions,
          // The dialog returns rows with their `selected` flags. If none is selected, the current
          // order stays.
          onChange: (rows) => setSortBy(rows.find(({ selected }) => selected)?.value ?? sortBy),
        })
      }
      onPressItem={({ id }) => navigator.navigate('CouponTokenDetail', { couponTokenId: id })}
      onPressEmptyScreenCta={() =>
        navigator.navigate(OrderMethodService.isValid() ? 'ShopHome' : 'OrderMethodModal')
      }
    />
  );
}
