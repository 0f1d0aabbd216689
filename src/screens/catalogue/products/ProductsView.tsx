/*
 * Turns the status and the search result into the screen's layout. Without an order method, a
 * prompt replaces the whole screen; otherwise the toolbar, header and spoken status come before a
 * body that is chosen by the status. The view has no state of its own and hands its props down to
 * the parts, which pick the fields they need. Theme options are read again on each render.
 */
import type { Ref } from 'react';
import { View } from 'react-native';
import type { ProductSearch } from '@/components/catalogue/product-search';
import type { CategoryTab } from '@/components/catalogue/products-category-menu';
import { ProductsLoadingView } from '@/components/catalogue/products-loading';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { FailureView } from '@/components/feedback/failure-view';
import type { SearchBarHandle } from '@/components/forms/search-bar';
import { SpokenStatus } from '@/components/layout/text/SpokenStatus';
import { t } from '@/core/locale';
import type { RouteFilters } from '@/core/routes';
import { ProductGrid } from './ProductGrid';
import { ProductsHeader } from './ProductsHeader';
import { ProductsToolbar } from './ProductsToolbar';
import styles from './styles';
import { getCardOptions, getListOptions } from './theme-config';
import type { Keywords } from './use-keywords';

export interface ProductsViewProps {
  /**
   * `noOrderMethod`: no order method is selected yet, and the available products depend on it.
   * `idle`: the customer hasn't searched yet, or is typing after a search without results.
   */
  status: 'noOrderMethod' | 'idle' | 'loading' | 'failed' | 'empty' | 'ready';
  search: ProductSearch;
  title?: string;
  /** The filters that the list was opened with. */
  filters: RouteFilters;
  hasSortOptions: boolean;
  numFilters: number;
  /** The selected category tab, or null while a category from the filter modal overrides it. */
  selectedCategory?: CategoryTab | null;
  searchMode: boolean;
  searchBar: Ref<SearchBarHandle>;
  keywords: Keywords;
  soldOutOverrideAllLabels: boolean;
  onCategorySelect: (category?: CategoryTab) => void;
  onSearchPress: () => void;
  onToggleSortBy: () => void;
  onToggleFilters: () => void;
  /**
   * Lets the customer change a search without results: it focuses the search field in search mode
   * and opens the filter modal otherwise.
   */
  onRefineSearch: () => void;
  onNoOrderMethodPress: () => void;
}

export function ProductsView(props: ProductsViewProps) {
  const { status, searchMode } = props;
  // This check comes before the layout because no search can run yet, so the toolbar and header
  // would have nothing to act on.
  if (status === 'noOrderMethod') {
    return (
      <EmptyScreen
        title={t('screens.products.orderMethodEmptyScreen.title')}
        buttons={[
          { title: t('screens.products.orderMethodEmptyScreen.button'), onPress: props.onNoOrderMethodPress },
        ]}
      />
    );
  }
  // The toolbar is left out in search mode. The spoken status is rendered for every status that
  // gets here, and only its text changes.
  return (
    <View style={styles().screen}>
      {!searchMode && <ProductsToolbar {...props} />}
      <ProductsHeader {...props} />
      <SpokenStatus>{getSpokenText(props)}</SpokenStatus>
      <View style={styles().body}>
        <ProductsBody {...props} />
      </View>
    </View>
  );
}

/** Returns the text that screen readers announce when a search has finished. */
function getSpokenText({ status, search: { totalCount } }: ProductsViewProps) {
  if (status === 'empty') return t('screens.products.noResults.emptyScreen.title');
  // The check is for undefined, so a count of 0 would still be announced. While the list is
  // loading, for example, there is nothing to announce.
  return status === 'ready' && totalCount !== undefined
    ? t('screens.products.header.totalCount', { count: totalCount })
    : '';
}

function ProductsBody({ status, search, onRefineSearch, soldOutOverrideAllLabels }: ProductsViewProps) {
  const { numberOfColumns, enableQuickAddItem, enableSeparator } = getListOptions();
  const cardOptions = getCardOptions();
  // There is no case for `idle`, so the body stays empty until the customer searches.
  // `noOrderMethod` doesn't get here, because `ProductsView` returns earlier.
  switch (status) {
    case 'loading':
      return <ProductsLoadingView numberOfColumns={numberOfColumns} {...cardOptions} />;
    case 'failed':
      return (
        <FailureView
          failure={search.failure}
          onRetry={search.search}
          contentViewOverride={styles().message}
        />
      );
    case 'empty':
      return (
        <EmptyScreen
          title={t('screens.products.noResults.emptyScreen.title')}
          buttons={[{ title: t('screens.products.noResults.emptyScreen.button'), onPress: onRefineSearch }]}
          contentViewOverride={styles().message}
        />
      );
    case 'ready':
      return (
        <ProductGrid
          // Remount the grid for every new search, so that it starts at the top.
          key={search.checksum}
          search={search}
          numberOfColumns={numberOfColumns}
          enableSeparator={enableSeparator}
          useQuickAdd={enableQuickAddItem}
          soldOutOverrideAllLabels={soldOutOverrideAllLabels}
          cardOptions={cardOptions}
        />
      );
  }
}
