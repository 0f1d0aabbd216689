/*
 * Runs the store list in two modes: browsing, where a press opens the store's page, and picking,
 * where it reports the store to the caller and closes. The customer's position is settled first,
 * then the stores are loaded in pages for the current filters and position. The search runs over
 * the loaded stores, so an active search pulls in the remaining pages. As a modal picker, the list
 * sits in a sheet that has to close before the screen goes back.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { usePagedList } from '@/components/lists/paged-list';
import { useStoreActions } from '@/components/stores/store-buttons';
import { isEmpty } from '@/core/json';
import { useNavigator } from '@/core/navigator';
import type { Store, StoreOrWarehouse } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { alertErrorMessage } from '@/helpers/errors';
import { convertToApiUsableFilters, type RefinedFilters } from '@/helpers/refined-filters';
import { useLatest } from '@/platform/use-latest';
import { getStores } from './get-stores';
import { getRowLayout } from './row-layout';
import { StoreLocatorView } from './StoreLocatorView';
import { createStoreRows } from './store-rows';
import { usePosition } from './use-position';

/**
 * In milliseconds.
 */
const SHEET_CLOSE_DURATION = 500;

export function StoreLocatorController(props: ParamsOf<'StoreLocatorHome'>) {
  const {
    cartShipmentId,
    filterStoreByCode,
    filters,
    initScreen,
    isModal = false,
    selectedStore,
    onSelect,
  } = props;
  const navigator = useNavigator();
  const isPicker = props.mode === 'selectable';
  const isSheet = isPicker && isModal;
  // Warehouses need both the picker mode and the caller's consent.
  const includesWarehouse = isPicker && Boolean(props.enableWarehouse);
  const [search, setSearch] = useState('');
  const [refinedFilters, setRefinedFilters] = useState<RefinedFilters | undefined>(filters);
  const { bookingStoreIds, actions } = useStoreActions();

  const { position, isLocating } = usePosition();
  // The same object goes to `getStores` and to the list as its `query`. Add any new value that the
  // request depends on here, so that both get it.
  const query = {
    cartShipmentId,
    filterStoreByCode,
    filters: convertToApiUsableFilters(refinedFilters),
    position,
    needsAllPages: isPicker,
  };
  // A ref rather than a value, so that a request that is already running can ask whether there is
  // a search now. The search stays out of `query`, because it doesn't change what the server is
  // asked for.
  const isSearchingRef = useLatest(Boolean(search));
  // Wait until locating has ended. Otherwise the first request would go out without the position.
  const list = usePagedList('stores', (scope) => getStores(query, scope, () => isSearchingRef.current), {
    query,
    enabled: !isLocating,
    onFailure: alertErrorMessage,
  });

  // The search runs on the device, so load the remaining stores as soon as the customer enters a search term.
  const { items, hasMore, loadingMore, moreFailed, refreshing, reloading, loadMore } = list;
  // Stop after a failed page. Without `moreFailed`, the effect below would request the same page
  // again and again.
  const needsMorePages = Boolean(search) && hasMore && !moreFailed;
  // Loads one page at a time. When `loadingMore` turns false the effect runs again, until no page
  // is left or the search is cleared.
  useEffect(() => {
    if (needsMorePages && !loadingMore && !refreshing && !reloading) loadMore();
  }, [needsMorePages, loadingMore, refreshing, reloading, loadMore]);
  const rows = useMemo(
    () =>
      createStoreRows({ stores: items, search, includesWarehouse, isSortedByDistance: Boolean(position) }),
    [items, search, includesWarehouse, position],
  );

  // Missing filters mean "no change" and leave the search alone, while `{}` removes all filters.
  // New filters also clear the search text.
  const applyFilters = useCallback((newFilters?: RefinedFilters | null) => {
    if (!newFilters) return;
    setRefinedFilters(newFilters);
    setSearch('');
    Keyboard.dismiss();
  }, []);
  // Also applies filters that arrive as new route parameters while the screen is open.
  useEffect(() => applyFilters(filters), [applyFilters, filters]);
  const openFilters = () => navigator.navigate('StoreFilterModal', { refinedFilters, onApply: applyFilters });
  // biome-ignore lint/correctness/useExhaustiveDependencies: open the filters only on mount
  useEffect(() => {
    if (initScreen === 'filter') openFilters();
  }, []);

  const [isClosing, setClosing] = useState(false);
  // Closing takes two steps: the flag hides the sheet, and the timer then goes back. Going back at
  // once would remove the screen in the middle of the sheet's closing. Without a sheet the delay
  // is 0.
  useEffect(() => {
    if (!isClosing) return;
    const timer = setTimeout(navigator.back, isSheet ? SHEET_CLOSE_DURATION : 0);
    return () => clearTimeout(timer);
  }, [isClosing, isSheet, navigator]);

  // A ref changes at once, whereas state would still be old for a second press before the next
  // render. The caller thus gets one choice at most.
  const hasSelectedRef = useRef(false);
  const selectStore = useCallback(
    (store: StoreOrWarehouse | null) => {
      if (hasSelectedRef.current) return;
      hasSelectedRef.current = true;
      // Safe to cast: the list contains the warehouse only if the caller has set `enableWarehouse` and can
      // handle it.
      onSelect?.(store as Store | null);
      // Report the choice first, then close. `null` stands for a cleared selection.
      setClosing(true);
    },
    [onSelect],
  );
  const openStore = useCallback(
    ({ id }: StoreOrWarehouse) => navigator.navigate('StoreDetail', { storeId: id }),
    [navigator],
  );

  // The Clear action exists only if the caller allows it and a store is selected.
  const sheetProps = isSheet
    ? {
        visible: !isClosing,
        // Closes without calling `onSelect`, so the caller's selection stays as it was.
        onClose: () => setClosing(true),
        onClear: props.enableClear && !isEmpty(selectedStore) ? () => selectStore(null) : undefined,
      }
    : undefined;
  // Counts keys, not options. `{ type: undefined }`, which is left after the last option was
  // deselected, still counts as filtered.
  const isFiltered = Object.keys(refinedFilters ?? {}).length > 0;
  const canFilter =
    !isModal && SystemSettingService.getThemeConfig('screens.storeLocator.enableFilterButton', true);

  // The failed and loading states get the sheet's props too, so the customer can close the sheet
  // without waiting for the stores.
  if (list.status === 'failed') {
    return (
      <StoreLocatorView status="failed" sheet={sheetProps} failure={list.failure} onRetry={list.refresh} />
    );
  }
  if (list.status === 'loading') return <StoreLocatorView status="loading" sheet={sheetProps} />;
  return (
    <StoreLocatorView
      status="ready"
      sheet={sheetProps}
      rows={rows}
      list={list}
      layout={getRowLayout(isPicker)}
      search={search}
      selectedStoreId={selectedStore?.id}
      bookingStoreIds={bookingStoreIds}
      isFiltered={isFiltered}
      actions={actions}
      onChangeText={setSearch}
      onFilterPress={canFilter ? openFilters : undefined}
      onClearFilter={() => applyFilters({})}
      onRefresh={() => {
        // Clear the search before refreshing. Otherwise the remaining pages would be loaded again
        // for the old search.
        setSearch('');
        Keyboard.dismiss();
        list.refresh();
      }}
      onStorePress={isPicker ? selectStore : openStore}
    />
  );
}
