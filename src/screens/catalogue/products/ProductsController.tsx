import { useEffect, useRef } from 'react';
import { useProductSearch } from '@/components/catalogue/product-search';
import type { SearchBarHandle } from '@/components/forms/search-bar';
import { usePersistedState } from '@/components/hooks/persisted-state';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { type OrderMethod, OrderMethodService } from '@/core/order-method';
import type { Favourite, Sku } from '@/core/records';
import type { RouteFilters } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { type FilterChoice, type RefinedFilters, removeFilter } from '@/helpers/refined-filters';
import { ProductsView } from './ProductsView';
import { countFilters, isTabInForce, searchFiltersOf, sortingRows } from './search-filters';
import { useKeywords } from './use-keywords';

interface ProductsControllerProps {
  /** Identifies the list, as the key under which its filters are kept. */
  name: string;
  title?: string;
  filters: RouteFilters;
  defaultRefinedFilters: RefinedFilters;
  givenTab?: FilterChoice;
  searchMode: boolean;
  orderMethod: OrderMethod;
  soldOutOverrideAllLabels: boolean;
  /** Called with the keywords of each new search. */
  onSearch: (keywords: string) => void;
  setFavouriteAction: (favourite: Favourite) => void;
}

export function ProductsController({
  name,
  title,
  filters,
  defaultRefinedFilters,
  givenTab,
  searchMode,
  orderMethod,
  soldOutOverrideAllLabels,
  onSearch,
  setFavouriteAction,
}: ProductsControllerProps) {
  const navigator = useNavigator<'Products'>();
  const searchBar = useRef<SearchBarHandle>(null);
  const [refinedFilters, setRefinedFilters] = usePersistedState(`${name} refined`, defaultRefinedFilters);
  const [tab, setTab] = usePersistedState(`${name} tab`, givenTab);
  const keywords = useKeywords(filters.keywords);

  const hasOrderMethods = OrderMethodService.getAvailableOrderMethod().length > 0;
  const needsOrderMethod = hasOrderMethods && !OrderMethodService.isValid(orderMethod);
  const isIdle = searchMode && !keywords.searched;
  const search = useProductSearch({
    filters: searchFiltersOf({
      routeFilters: filters,
      refinedFilters,
      tab,
      keywords: searchMode ? keywords.searched : undefined,
    }),
    place: [orderMethod.code, orderMethod.commerceChannel, orderMethod.store?.code],
    enabled: !needsOrderMethod && !isIdle,
    onPage(skus: Sku[]) {
      for (const { colorOption } of skus) {
        if (colorOption?.favourite?.liked) setFavouriteAction(colorOption.favourite);
      }
    },
  });

  const isNew = searchMode && keywords.searched !== (filters.keywords ?? '').trim();
  // biome-ignore lint/correctness/useExhaustiveDependencies: reported once per search
  useEffect(() => {
    if (isNew) onSearch(keywords.searched);
  }, [isNew, keywords.searched]);

  const isFieldEmpty = searchMode && !keywords.text;
  useEffect(() => {
    if (isFieldEmpty) searchBar.current?.focus();
  }, [isFieldEmpty]);

  function chooseSorting() {
    const entries = SystemSettingService.get('product.available_sorting.mobile', []);
    navigator.navigate('SelectorDialog', {
      title: t('screens.productFilter.sortBy'),
      data: sortingRows(entries, refinedFilters.sortBy?.[0]?.code),
      onChange: (rows) => {
        const chosen = rows.filter(({ selected }) => selected);
        const sortBy = chosen.map(({ label, value }) => ({ name: label, code: value }));
        setRefinedFilters((before) => ({ ...before, sortBy }));
      },
    });
  }
  const openFilters = () =>
    navigator.navigate('ProductFilterModal', { filters, refinedFilters, onApply: setRefinedFilters });

  function status() {
    if (needsOrderMethod) return 'noOrderMethod';
    if (isIdle) return 'idle';
    if (search.reloading) return 'loading';
    // No "no results" message while the customer is still typing.
    return search.status === 'empty' && searchMode && !keywords.isSearched ? 'idle' : search.status;
  }

  return (
    <ProductsView
      status={status()}
      search={search}
      title={hasOrderMethods ? title : undefined}
      filters={filters}
      numFilters={countFilters(refinedFilters, tab)}
      selectedCategory={isTabInForce(refinedFilters) ? tab : null}
      searchMode={searchMode}
      searchBar={searchBar}
      keywords={keywords}
      soldOutOverrideAllLabels={soldOutOverrideAllLabels}
      onCategorySelect={(category) => {
        setTab(category);
        setRefinedFilters((before) => removeFilter(before, 'categoryCode'));
      }}
      onSearchPress={() => navigator.navigate('ProductSearch', { searchMode: true })}
      onToggleSortBy={chooseSorting}
      onToggleFilters={openFilters}
      onRefineSearch={searchMode ? () => searchBar.current?.focus() : openFilters}
      // The list searches by itself as soon as the choice has been made.
      onNoOrderMethodPress={() => navigator.navigate('OrderMethodModal', { onContinue: () => {} })}
    />
  );
}
