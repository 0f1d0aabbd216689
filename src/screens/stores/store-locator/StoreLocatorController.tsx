import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useRequest } from '@/components/hooks/request';
import { usePagedList } from '@/components/lists/paged-list';
import { useStoreActions } from '@/components/stores/store-buttons';
import { isEmpty } from '@/core/json';
import { useNavigator } from '@/core/navigator';
import type { Store, StoreChoice } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { alertErrorMessage } from '@/helpers/errors';
import { convertToApiUsableFilters, type RefinedFilters } from '@/helpers/refined-filters';
import { locate } from '@/platform/location';
import { rowLayout } from './row-layout';
import { StoreLocatorView } from './StoreLocatorView';
import { storeRows } from './store-sections';
import { getStores } from './store-source';

const SHEET_CLOSING_TIME = 500;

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
  const selectable = props.mode === 'selectable';
  const isSheet = selectable && isModal;
  const withWarehouse = selectable && Boolean(props.enableWarehouse);
  const [search, setSearch] = useState('');
  const [refinedFilters, setRefinedFilters] = useState<RefinedFilters | undefined>(filters);
  const { bookingIds, actions } = useStoreActions();

  const located = useRequest(locate);
  const position = typeof located.data === 'object' ? located.data : undefined;
  const query = {
    cartShipmentId,
    filterStoreByCode,
    filters: convertToApiUsableFilters(refinedFilters),
    position,
    selectable,
  };
  const list = usePagedList('stores', (scope) => getStores(query, scope), {
    query,
    enabled: located.status !== 'loading',
    onFailure: alertErrorMessage,
  });

  // The search runs on the device, so it needs every page.
  const { items, hasMore, loadingMore, moreFailed, refreshing, reloading, loadMore } = list;
  const isSearching = Boolean(search) && hasMore && !moreFailed;
  useEffect(() => {
    if (isSearching && !loadingMore && !refreshing && !reloading) loadMore();
  }, [isSearching, loadingMore, refreshing, reloading, loadMore]);
  const rows = useMemo(
    () => storeRows({ stores: items, search, withWarehouse, isSortedByDistance: Boolean(position) }),
    [items, search, withWarehouse, position],
  );

  const applyFilters = useCallback((next?: RefinedFilters | null) => {
    if (!next) return;
    setRefinedFilters(next);
    setSearch('');
    Keyboard.dismiss();
  }, []);
  useEffect(() => applyFilters(filters), [applyFilters, filters]);
  const openFilters = () => navigator.navigate('StoreFilterModal', { refinedFilters, onApply: applyFilters });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the screen opens
  useEffect(() => {
    if (initScreen === 'filter') openFilters();
  }, []);

  const [isClosing, setClosing] = useState(false);
  useEffect(() => {
    if (!isClosing) return;
    const timer = setTimeout(navigator.back, isSheet ? SHEET_CLOSING_TIME : 0);
    return () => clearTimeout(timer);
  }, [isClosing, isSheet, navigator]);

  const hasChosen = useRef(false);
  const choose = useCallback(
    (store: StoreChoice | null) => {
      if (hasChosen.current) return;
      hasChosen.current = true;
      // Only a caller that asked for the warehouse entry can get it.
      onSelect?.(store as Store | null);
      setClosing(true);
    },
    [onSelect],
  );
  const openStore = useCallback(
    ({ id }: StoreChoice) => navigator.navigate('StoreDetail', { storeId: id }),
    [navigator],
  );

  const sheet = isSheet
    ? {
        visible: !isClosing,
        onClose: () => setClosing(true),
        onClear: props.enableClear && !isEmpty(selectedStore) ? () => choose(null) : undefined,
      }
    : undefined;
  const isFiltered = Object.keys(refinedFilters ?? {}).length > 0;
  const canFilter =
    !isModal && SystemSettingService.getThemeConfig('screens.storeLocator.enableFilterButton', true);

  if (list.status === 'failed') {
    return <StoreLocatorView status="failed" sheet={sheet} failure={list.failure} onRetry={list.refresh} />;
  }
  if (list.status === 'loading') return <StoreLocatorView status="loading" sheet={sheet} />;
  return (
    <StoreLocatorView
      status="ready"
      sheet={sheet}
      rows={rows}
      list={list}
      layout={rowLayout(selectable)}
      search={search}
      selectedId={selectedStore?.id}
      bookingIds={bookingIds}
      isFiltered={isFiltered}
      actions={actions}
      onChangeText={setSearch}
      onFilterPress={canFilter ? openFilters : undefined}
      onClearFilter={() => applyFilters({})}
      onRefresh={() => {
        setSearch('');
        Keyboard.dismiss();
        list.refresh();
      }}
      onStorePress={selectable ? choose : openStore}
    />
  );
}
