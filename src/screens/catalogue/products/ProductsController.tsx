/*
 * Holds the state of one product list and decides when to search. Route filters, refined filters,
 * the category tab and keywords are combined into one request, and its result and the local
 * conditions become a single status for the view. The sort dialog and filter modal are separate
 * routes that receive callbacks, which write into the same state and so lead to the next search.
 */
import { useEffect, useRef } from 'react';
import { ApiParamsService } from '@/api/params';
import { useProductSearch } from '@/components/catalogue/product-search';
import type { SearchBarHandle } from '@/components/forms/search-bar';
import { usePersistedState } from '@/components/hooks/persisted-state';
import { useMinuteClock } from '@/components/hooks/use-minute-clock';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { type OrderMethod, OrderMethodService } from '@/core/order-method';
import type { Favourite, Sku } from '@/core/records';
import type { RouteFilters } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { type FilterChoice, type RefinedFilters, removeFilter } from '@/helpers/refined-filters';
import { ProductsView } from './ProductsView';
import { countFilters, getSearchFilters, isTabApplied, toSortRows } from './search-filters';
import { useKeywords } from './use-keywords';

interface ProductsControllerProps {
  /** Identifies the list. The customer's selected filters are stored under this key. */
  listKey: string;
  title?: string;
  /** The name of the category or department, if the list was opened without a title, such as by a link. */
  fallbackTitle?: string | null;
  filters: RouteFilters;
  defaultRefinedFilters: RefinedFilters;
  initialTab?: FilterChoice;
  searchMode: boolean;
  orderMethod: OrderMethod;
  soldOutOverrideAllLabels: boolean;
  /** Called with the keywords of each new search. */
  onSearch: (keywords: string) => void;
  setFavouriteAction: (favourite: Favourite) => void;
}

export function ProductsController({
  listKey,
  title,
  fallbackTitle,
  filters,
  defaultRefinedFilters,
  initialTab,
  searchMode,
  orderMethod,
  soldOutOverrideAllLabels,
  onSearch,
  setFavouriteAction,
}: ProductsControllerProps) {
  const navigator = useNavigator<'Products'>();
  const searchBarRef = useRef<SearchBarHandle>(null);
  const [refinedFilters, setRefinedFilters] = usePersistedState(`${listKey} refined`, defaultRefinedFilters);
  const [tab, setTab] = usePersistedState(`${listKey} tab`, initialTab);
  const keywords = useKeywords(filters.keywords);

  const hasOrderMethods = OrderMethodService.getAvailableOrderMethod().length > 0;
  // A shop without order methods doesn't have to wait for one. If it has some, searching stays
  // disabled until a valid one is selected.
  const needsOrderMethod = hasOrderMethods && !OrderMethodService.isValid(orderMethod);
  const isWaitingForKeywords = searchMode && !keywords.query;
  // Check the menu filters every minute, because they can depend on the time of day.
  useMinuteClock();
  // The dependencies are values that affect the result but aren't part of `filters`. If the store
  // code changes from S01 to S02, for example, the same filters are searched again.
  const search = useProductSearch({
    filters: getSearchFilters({
      routeFilters: filters,
      refinedFilters,
      tab,
      keywords: searchMode ? keywords.query : undefined,
    }),
    dependencies: [
      orderMethod.code,
      orderMethod.commerceChannel,
      orderMethod.store?.code,
      ApiParamsService.getMetaMenuFilterParams(),
    ],
    enabled: !needsOrderMethod && !isWaitingForKeywords,
    // Copies liked products from the results into the app's favourites. Nothing is reported for
    // the others.
    onPage(skus: Sku[]) {
      for (const { colorOption } of skus) {
        if (colorOption?.favourite?.liked) setFavouriteAction(colorOption.favourite);
      }
    },
  });

  // With "shoes" in the route, the query "boots" is new. Once `onSearch` has put "boots" into the
  // route, this is false again.
  const isNewSearch = searchMode && keywords.query !== (filters.keywords ?? '').trim();
  // biome-ignore lint/correctness/useExhaustiveDependencies: report each search only once
  useEffect(() => {
    if (isNewSearch) onSearch(keywords.query);
  }, [isNewSearch, keywords.query]);

  const isSearchFieldEmpty = searchMode && !keywords.text;
  // Runs when the screen opens without keywords and again when the text is cleared. It depends on
  // the boolean instead of the text, so that it doesn't run on every key press.
  useEffect(() => {
    if (isSearchFieldEmpty) searchBarRef.current?.focus();
  }, [isSearchFieldEmpty]);

  const sortOptions = SystemSettingService.get('product.available_sorting.mobile', []);
  function openSortDialog() {
    navigator.navigate('SelectorDialog', {
      title: t('screens.productFilter.sortBy'),
      data: toSortRows(sortOptions, refinedFilters.sortBy?.[0]?.code),
      // The update starts from the previous filters, so that the other filters survive a new sort
      // order.
      onChange: (rows) => {
        const selectedRows = rows.filter(({ selected }) => selected);
        const sortBy = selectedRows.map(({ label, value }) => ({ name: label, code: value }));
        setRefinedFilters((previousFilters) => ({ ...previousFilters, sortBy }));
      },
    });
  }
  // `onApply` replaces all refined filters, including the sort order, so the modal has to pass
  // back those that should stay.
  const openFilterModal = () =>
    navigator.navigate('ProductFilterModal', { filters, refinedFilters, onApply: setRefinedFilters });

  // The order matters: without an order method or keywords the search is disabled, so its own
  // status isn't used yet. Reloading is shown as loading, whatever `search.status` says.
  function getStatus() {
    if (needsOrderMethod) return 'noOrderMethod';
    if (isWaitingForKeywords) return 'idle';
    if (search.reloading) return 'loading';
    // Don't show "no results" while the customer is still typing.
    return search.status === 'empty' && searchMode && !keywords.isTextSearched ? 'idle' : search.status;
  }

  return (
    <ProductsView
      status={getStatus()}
      search={search}
      title={(hasOrderMethods && title) || fallbackTitle || undefined}
      filters={filters}
      hasSortOptions={sortOptions.length > 0}
      numFilters={countFilters(refinedFilters, tab)}
      selectedCategory={isTabApplied(refinedFilters) ? tab : null}
      searchMode={searchMode}
      searchBar={searchBarRef}
      keywords={keywords}
      soldOutOverrideAllLabels={soldOutOverrideAllLabels}
      onCategorySelect={(category) => {
        setTab(category);
        // A category from the filter modal overrides the tab. If it stayed, pressing a tab would
        // have no effect on the search.
        setRefinedFilters((previousFilters) => removeFilter(previousFilters, 'categoryCode'));
      }}
      onSearchPress={() => navigator.navigate('ProductSearch', { searchMode: true })}
      onToggleSortBy={openSortDialog}
      onToggleFilters={openFilterModal}
      onRefineSearch={searchMode ? () => searchBarRef.current?.focus() : openFilterModal}
      // `onContinue` has nothing to do, because the products load as soon as an order method is selected.
      onNoOrderMethodPress={() => navigator.navigate('OrderMethodModal', { onContinue: () => {} })}
    />
  );
}
