/*
 * Keeps the filter selection for the screens inside the modal and shares it with them through
 * context. The route passes filters as one choice per section, whereas the selection stores an
 * array per section, so the filters are converted on the way in and back again on the way out.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FooterView } from '@/components/layout/footer-view';
import { FilterContext, useFilterSelection } from '@/components/lists/filter-list';
import { t } from '@/core/locale';
import { useNavigator, useRouteParams } from '@/core/navigator';
import type { ArticleFilters } from '@/core/routes';
import type { FilterChoice, RefinedFilters } from '@/helpers/refined-filters';
import styles from './styles';

/** Replaces the selection, because customers can select only one category or one tag. */
const replaceSelection = (_: RefinedFilters, section: string, choice: FilterChoice) => ({
  [section]: [choice],
});

/**
 * Keeps just the last section that has a value, so a category and a tag given together leave only
 * the one listed later. No filters give an empty object.
 */
function toRefinedFilters(filters: ArticleFilters = {}): RefinedFilters {
  const [section, choice] = Object.entries(filters).findLast(([, value]) => value) ?? [];
  return section && choice ? { [section]: [choice] } : {};
}

/**
 * Reverses the conversion above: `{ tags: [tea] }` becomes `{ tags: tea }`. Sections without a
 * choice disappear, so a cleared selection becomes an empty object.
 */
const toArticleFilters = (refinedFilters: RefinedFilters): ArticleFilters =>
  Object.fromEntries(
    Object.entries(refinedFilters).flatMap(([section, choices]) =>
      choices?.[0] ? [[section, choices[0]]] : [],
    ),
  );

/**
 * Holds the selected filter while the filter modal is open. The footer button applies it to the article list.
 */
export function ArticleFilterProvider({ children }: { children: ReactNode }) {
  const navigator = useNavigator();
  const { filters, onApply } = useRouteParams<'ArticleFilterModal'>();
  const filterSelection = useFilterSelection({
    appliedFilters: toRefinedFilters(filters),
    toggleChoice: replaceSelection,
  });
  // Until the customer presses the button, `onApply` is not called, so leaving the modal another
  // way changes nothing in the list.
  const applyFilters = () => {
    onApply?.(toArticleFilters(filterSelection.refinedFilters));
    navigator.back();
  };
  return (
    <FilterContext value={filterSelection}>
      <View style={styles().screen}>{children}</View>
      <FooterView title={t('screens.articleFilter.viewItems')} onPress={applyFilters} />
    </FilterContext>
  );
}
