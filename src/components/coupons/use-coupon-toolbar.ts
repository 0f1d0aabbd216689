/*
 * Holds the chosen sort order and store of a coupon list and derives the list's toolbar and
 * request from them. `getSortByList` builds the options from the list's own values and the theme
 * settings. Presses in the toolbar change the state, and the next render rebuilds the toolbar
 * props and the request parameters from it.
 */
import { useMemo, useState } from 'react';
import type { ListToolbarProps } from '@/components/lists/list-toolbar/ListToolbar';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import type { Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { getSortByList } from '@/helpers/sorting';
import { type CouponListName, getInitialSort } from './coupon-sorting';

const LIST_CONFIGS = {
  coupons: {
    values: ['end_at_asc', 'end_at_desc', 'loyalty_points'],
    fallback: 'end_at_asc',
    displayMode: 'api.v2.coupons.index.market_places.mobile.display_mode',
  },
  couponTokens: {
    values: ['created_at_desc', 'expires_at_asc', 'expires_at_desc'],
    fallback: 'expires_at_desc',
    displayMode: 'api.v2.coupon_tokens.index.my_coupons.mobile.display_mode',
  },
};

/** Returns the toolbar props and request parameters for sorting and filtering a coupon list. */
export function useCouponToolbar(
  name: CouponListName,
  enableFilters: boolean,
  initialStore: Store | null = null,
) {
  const navigator = useNavigator();
  const { values, fallback, displayMode } = LIST_CONFIGS[name];
  const sortOptions = getSortByList(
    values,
    SystemSettingService.getThemeConfig(`screens.${name}.sortByOptions`, {}),
  );
  // The initializer runs on the first render only, so a later change of `name` or of the settings
  // doesn't reset the chosen value.
  const [sortByValue, onSortByChange] = useState(() =>
    getInitialSort(
      sortOptions,
      SystemSettingService.getThemeConfig(`screens.${name}.defaultSortByValue`, ''),
      fallback,
    ),
  );
  const [selectedStore, setSelectedStore] = useState(initialStore);
  const isGrouped = SystemSettingService.get(displayMode, 'date') === 'coupon_group';

  const toolbar: ListToolbarProps<string> = {
    sortByOptions: sortOptions.map(({ key, value }) => ({
      value,
      name: t(`screens.${name}.sortByValue.${key}`, { defaultValue: '' }),
    })),
    sortByValue,
    onSortByChange,
    enableFilters,
    filterValue: selectedStore,
    onFilterPress: () =>
      navigator.navigate('StoreLocatorModal', {
        mode: 'selectable',
        enableClear: true,
        selectedStore,
        onSelect: (newStore) => setSelectedStore(newStore ?? null),
      }),
  };
  // With grouping on, `end_at_asc` is sent as `coupon_group,end_at_asc`, while the toolbar keeps
  // the plain value. Without a store, the filter is sent as an empty string instead of being left
  // out.
  const query = {
    sortBy: isGrouped ? `coupon_group,${sortByValue}` : sortByValue,
    filters: { store_code: selectedStore?.code ?? '' },
  };
  // Keeps its identity until one of the two values changes, unlike `toolbar` and `query`, which
  // are new objects on every render.
  const sorting = useMemo(() => ({ sortByValue, isGrouped }), [sortByValue, isGrouped]);
  return { toolbar, query, sorting };
}
