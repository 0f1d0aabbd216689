/*
 * Holds the selection shared by the filter modal's screens. It starts from the filters in the
 * route, is offered to the children through FilterContext, and is reported to the opener through
 * the route's `onApply`.
 */
import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { FooterView } from '@/components/layout/footer-view';
import { FilterContext, useFilterSelection } from '@/components/lists/filter-list';
import { t } from '@/core/locale';
import { useNavigator, useRouteParams } from '@/core/navigator';
import { type FilterChoice, type RefinedFilters, toggleFilter } from '@/helpers/refined-filters';
import { useLatest } from '@/platform/use-latest';
import styles from './styles';

/**
 * Filter types that accept several choices at once. Others, such as "categoryCode", are toggled as
 * single choice.
 */
const MULTI_SELECT_TYPES = ['brandCodes', 'colorMasterCode', 'sizeMasterCode'];

const toggleChoice = (filters: RefinedFilters, type: string, choice: FilterChoice) =>
  toggleFilter(filters, type, choice, { allowsSeveralChoices: MULTI_SELECT_TYPES.includes(type) });

/**
 * Wraps the screens of the filter modal. Every change is applied to the product list immediately, so the
 * footer button only closes the modal.
 */
export function ProductFilterScreen({ children }: { children: ReactNode }) {
  const navigator = useNavigator();
  const { refinedFilters: appliedFilters, onApply } = useRouteParams<'ProductFilterModal'>();
  const selection = useFilterSelection({ appliedFilters, toggleChoice, onChange: onApply });
  // Lets the effect below read the current selection without depending on it.
  const selectionRef = useLatest(selection);
  // Reports the selection on mount and again whenever `onApply` is replaced, so a new callback
  // also learns the current filters.
  useEffect(() => onApply?.(selectionRef.current.refinedFilters), [onApply]);

  return (
    <FilterContext value={selection}>
      <View style={styles().screen}>{children}</View>
      <FooterView title={t('screens.productFilter.viewItems')} onPress={navigator.back} />
    </FilterContext>
  );
}
