/*
 * Renders the store list under a search bar and, if the parent handles filters, a filter button.
 * Rows, search term and paging state come in as props, while typing, refreshing, filtering and
 * store presses go back to the parent through callbacks. Headings and stores share one flat array,
 * and a row counts as a heading if it has a `title` key. The component itself keeps only a ref to
 * the list, which it uses to jump to the top or to the selected store.
 */
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { PressableView } from '@/components/buttons/pressable-view';
import { Dot } from '@/components/feedback/dot';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { SearchBar } from '@/components/forms/search-bar';
import { Text } from '@/components/layout/text';
import { Announcement } from '@/components/layout/text/Announcement';
import { List, type ListHandle } from '@/components/lists/list';
import { type PagedList, PagedListFooter } from '@/components/lists/paged-list';
import { Icon } from '@/components/media/icon';
import type { StoreActions } from '@/components/stores/store-buttons';
import { t } from '@/core/locale';
import type { Store, StoreOrWarehouse } from '@/core/records';
import { escapeHtml, stripHtml } from '@/helpers/html';
import { useWindow } from '@/platform/window';
import type { RowLayout } from './row-layout';
import { StoreLocatorItem } from './StoreLocatorItem';
import type { StoreRow } from './store-rows';
import styles from './styles';

export interface StoreLocatorListProps {
  rows: StoreRow[];
  /**
   * Supplies the loading state and paging, while the visible rows come from `rows`. Both must
   * describe the same stores, because `hasMore` decides whether empty `rows` show the empty
   * screen.
   */
  list: PagedList<Store>;
  layout: RowLayout;
  search: string;
  selectedStoreId?: StoreOrWarehouse['id'];
  bookingStoreIds: readonly StoreOrWarehouse['id'][];
  /**
   * Controls the dot on the filter button and the button after the last row that clears the
   * filters.
   */
  isFiltered: boolean;
  actions: StoreActions;
  onChangeText: (text: string) => void;
  /** Omit this to hide the filter button. */
  onFilterPress?: () => void;
  onClearFilter: () => void;
  onRefresh: () => void;
  onStorePress: (store: StoreOrWarehouse) => void;
}

/**
 * The prefixes keep headings and stores apart: a heading "Online" becomes `title-Online`, the
 * warehouse `store-warehouse`. Two headings with the same title would get the same key, so titles
 * must be unique within `rows`.
 */
const getRowKey = (row: StoreRow) => ('title' in row ? `title-${row.title}` : `store-${row.store.id}`);

export function StoreLocatorList(props: StoreLocatorListProps) {
  const { rows, list, layout, search, selectedStoreId, bookingStoreIds, isFiltered, actions, onStorePress } =
    props;
  const { insets } = useWindow();
  const listRef = useRef<ListHandle<StoreRow>>(null);
  const refreshing = list.refreshing || list.reloading;
  // Runs when the search term or the refresh state changes, but not when another page arrives, so
  // loading more rows doesn't move the customer. Clearing the search leaves the list where it is
  // unless a refresh is running.
  useEffect(() => {
    if (refreshing || search) listRef.current?.scrollToOffset({ offset: 0, animated: false });
  }, [refreshing, search]);

  const scrollToSelectedStore = () => {
    // The index counts headings too, as the list does: in [heading, warehouse, heading, store] the
    // last store has index 3.
    const index = rows.findIndex((row) => 'store' in row && row.store.id === selectedStoreId);
    // Skips -1 (the selected store isn't among the rows) and 0 (already at the top). A
    // `viewPosition` of 0.25 places the row a quarter of the way down, so some rows before it stay
    // visible.
    if (index > 0) void listRef.current?.scrollToIndex({ index, viewPosition: 0.25, animated: false });
  };

  return (
    <>
      <TopBar {...props} />
      <List
        ref={listRef}
        data={rows}
        keyExtractor={getRowKey}
        getItemType={(row) => ('title' in row ? 'title' : 'store')}
        renderItem={({ item }) =>
          'title' in item ? (
            <Text role="heading" style={[styles().heading, !layout.isVertical && styles().borderedHeading]}>
              {item.title}
            </Text>
          ) : (
            <StoreLocatorItem
              {...layout}
              store={item.store}
              selected={item.store.id === selectedStoreId}
              bookingButtonLoading={bookingStoreIds.includes(item.store.id)}
              actions={actions}
              onPress={onStorePress}
            />
          )
        }
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        refreshing={refreshing}
        onRefresh={props.onRefresh}
        onLoad={scrollToSelectedStore}
        onEndReached={list.onEndReached}
        onEndReachedThreshold={0.5}
        ListEmptyComponent={list.hasMore ? null : <NoStores search={search} />}
        ListFooterComponent={
          isFiltered && !list.hasMore && rows.length > 0 ? (
            <View style={[styles().clearFilters, { marginBottom: insets.bottom }]}>
              <Button outlined title={t('screens.storeLocator.clearFilters')} onPress={props.onClearFilter} />
            </View>
          ) : (
            <PagedListFooter list={list} />
          )
        }
      />
    </>
  );
}

/**
 * Sits outside the list, so the search field doesn't scroll away with the rows. Clearing the field
 * sends an empty string through the same callback as typing.
 */
function TopBar({ search, isFiltered, onChangeText, onFilterPress }: StoreLocatorListProps) {
  return (
    <View style={styles().topBar}>
      <SearchBar
        placeholder={t('screens.storeLocator.addressCityRegion')}
        value={search}
        inputFilter={search}
        onChangeText={onChangeText}
        onClearText={() => onChangeText('')}
        containerStyles={styles().searchBar}
      />
      {onFilterPress && (
        <PressableView
          role="button"
          aria-label={t('screens.storeFilter.title')}
          hitSlop={16}
          activeOpacity={0.5}
          onPress={onFilterPress}
          style={styles().filterButton}
        >
          <Icon name="IconSettings" width={22} height={20} style={styles().filterIcon} />
          <Dot count={Number(isFiltered)} style={styles().dot} />
        </PressableView>
      )}
    </View>
  );
}

/**
 * Appears only once no more pages are left, because a later page could still contain a match. The
 * search term is escaped since it becomes part of an HTML message: a typed `<` must not start a
 * tag.
 */
function NoStores({ search }: { search: string }) {
  const emptyHtml = t('screens.storeLocator.emptyScreen.html');
  return (
    <>
      {/* Omit the search term, or screen readers would repeat the text after every keystroke. */}
      <Announcement>{stripHtml(emptyHtml)}</Announcement>
      <EmptyScreen
        icon={<Icon name="LogoNotExist" />}
        html={
          search ? t('screens.storeLocator.emptyScreen.searchHtml', { term: escapeHtml(search) }) : emptyHtml
        }
        htmlTagsStylesOverride={{ p: styles().emptyText }}
        contentViewOverride={styles().emptyContent}
      />
    </>
  );
}
