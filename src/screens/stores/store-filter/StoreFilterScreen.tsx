import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FooterView } from '@/components/layout/footer-view';
import { FilterContext, useWorkingCopy } from '@/components/lists/filter-list';
import { t } from '@/core/locale';
import { useNavigator, useRouteParams } from '@/core/navigator';
import { toggleStoreFilter } from './store-filters';

const fill = { flex: 1 };

/** Wraps the filter pages. They edit a copy, which only the apply button hands back. */
export function StoreFilterScreen({ children }: { children: ReactNode }) {
  const navigator = useNavigator();
  const { refinedFilters: opened, onApply } = useRouteParams<'StoreFilterModal'>();
  const copy = useWorkingCopy({ opened, toggle: toggleStoreFilter });
  const apply = () => {
    const isUntouched = !opened && !Object.keys(copy.refinedFilters).length;
    onApply?.(isUntouched ? opened : copy.refinedFilters);
    navigator.back();
  };
  return (
    <FilterContext value={copy}>
      <View style={fill}>{children}</View>
      <FooterView title={t('screens.storeFilter.viewItems')} onPress={apply} />
    </FilterContext>
  );
}
