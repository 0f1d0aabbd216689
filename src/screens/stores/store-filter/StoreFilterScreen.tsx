/*
 * Holds a draft of the store filters for the screens inside it, which share it through a context.
 * The draft starts from the filters in the route and goes back through `onApply` when the customer
 * confirms. Leaving in another way drops it.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FooterView } from '@/components/layout/footer-view';
import { FilterContext, useFilterSelection } from '@/components/lists/filter-list';
import { t } from '@/core/locale';
import { useNavigator, useRouteParams } from '@/core/navigator';
import { toggleStoreFilter } from './store-filters';

const fillStyle = { flex: 1 };

/**
 * Wraps the filter screens. Applies the selected filters only when the customer presses the footer button.
 */
export function StoreFilterScreen({ children }: { children: ReactNode }) {
  const navigator = useNavigator();
  const { refinedFilters: appliedFilters, onApply } = useRouteParams<'StoreFilterModal'>();
  const selection = useFilterSelection({ appliedFilters, toggleChoice: toggleStoreFilter });
  const handleApply = () => {
    // If no filter was set before or chosen now, hand back the missing value instead of an empty
    // object. The store locator ignores a missing value, but takes `{}` as a change and resets its
    // search text.
    const isStillUnfiltered = !appliedFilters && !Object.keys(selection.refinedFilters).length;
    onApply?.(isStillUnfiltered ? appliedFilters : selection.refinedFilters);
    navigator.back();
  };
  return (
    <FilterContext value={selection}>
      <View style={fillStyle}>{children}</View>
      <FooterView title={t('screens.storeFilter.viewItems')} onPress={handleApply} />
    </FilterContext>
  );
}
