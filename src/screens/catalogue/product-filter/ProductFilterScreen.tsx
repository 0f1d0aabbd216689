import { type ReactNode, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { FooterView } from '@/components/layout/footer-view';
import { FilterContext, useWorkingCopy } from '@/components/lists/filter-list';
import { t } from '@/core/locale';
import { useNavigator, useRouteParams } from '@/core/navigator';
import { type FilterChoice, type RefinedFilters, toggleFilter } from '@/helpers/refined-filters';
import styles from './styles';

const WITH_SEVERAL = ['brandCodes', 'colorMasterCode', 'sizeMasterCode'];

const toggle = (filters: RefinedFilters, type: string, choice: FilterChoice) =>
  toggleFilter(filters, type, choice, { several: WITH_SEVERAL.includes(type) });

/** Wraps the filter pages. Every change applies to the list at once, so the button only closes the modal. */
export function ProductFilterScreen({ children }: { children: ReactNode }) {
  const navigator = useNavigator();
  const { refinedFilters: opened, onApply } = useRouteParams<'ProductFilterModal'>();
  const copy = useWorkingCopy({ opened, toggle, onChange: onApply });
  const latest = useRef(copy);
  latest.current = copy;
  useEffect(() => onApply?.(latest.current.refinedFilters), [onApply]);

  return (
    <FilterContext value={copy}>
      <View style={styles().screen}>{children}</View>
      <FooterView title={t('screens.productFilter.viewItems')} onPress={navigator.back} />
    </FilterContext>
  );
}
