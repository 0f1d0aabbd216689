import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FooterView } from '@/components/layout/footer-view';
import { FilterContext, useWorkingCopy } from '@/components/lists/filter-list';
import { t } from '@/core/locale';
import { useNavigator, useRouteParams } from '@/core/navigator';
import type { ArticleFilters } from '@/core/routes';
import type { FilterChoice, RefinedFilters } from '@/helpers/refined-filters';
import styles from './styles';

/** One choice counts across both sections. */
const chooseOnly = (_: RefinedFilters, section: string, choice: FilterChoice) => ({ [section]: [choice] });

function toWorkingCopy(filters: ArticleFilters = {}): RefinedFilters {
  const [section, choice] = Object.entries(filters).findLast(([, value]) => value) ?? [];
  return section && choice ? { [section]: [choice] } : {};
}

const toFilters = (copy: RefinedFilters): ArticleFilters =>
  Object.fromEntries(
    Object.entries(copy).flatMap(([section, choices]) => (choices?.[0] ? [[section, choices[0]]] : [])),
  );

/** Holds the choice while the filter is open. Only the footer button hands it back. */
export function ArticleFilterProvider({ children }: { children: ReactNode }) {
  const navigator = useNavigator();
  const { filters, onApply } = useRouteParams<'ArticleFilterModal'>();
  const copy = useWorkingCopy({ opened: toWorkingCopy(filters), toggle: chooseOnly });
  const apply = () => {
    onApply?.(toFilters(copy.refinedFilters));
    navigator.back();
  };
  return (
    <FilterContext value={copy}>
      <View style={styles().screen}>{children}</View>
      <FooterView title={t('screens.articleFilter.viewItems')} onPress={apply} />
    </FilterContext>
  );
}
