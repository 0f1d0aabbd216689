/*
 * Renders filter rows or filter options in one scrolling list. Each item becomes a
 * ProductFilterRow, presses are passed up unchanged, and the caller can add a footer and load more
 * items when the end comes near.
 */
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { List } from '@/components/lists/list';
import { keyExtractor } from '@/helpers/lists';
import { type Listed, ProductFilterRow } from './ProductFilterRow';
import styles from './styles';

export interface ProductFilterListViewProps {
  data: readonly Listed[];
  /** What the rows choose; without it each row knows its own. */
  filterType?: string;
  footer?: ReactElement;
  onPressRow: (option: Listed) => void;
  onEndReached?: () => void;
}

/**
 * Defined outside the component so that the list gets the same function on each render.
 */
const keyOf = (option: Listed, index: number) => keyExtractor(option, index, 'code', 'product-filter');

export function ProductFilterListView({
  data,
  filterType,
  footer,
  onPressRow,
  onEndReached,
}: ProductFilterListViewProps) {
  // A `filterType` from the caller applies to the whole list. Without it, each item supplies its
  // own, or an empty string if it has none. Only a list for "categoryCode" is marked as single
  // choice.
  return (
    <View style={styles().screen}>
      <List
        data={data as Listed[]}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          <ProductFilterRow
            option={item}
            filterType={filterType ?? ('filterType' in item ? item.filterType : '')}
            isSingle={filterType === 'categoryCode'}
            onPressRow={onPressRow}
          />
        )}
        onEndReached={onEndReached}
        onEndReachedThreshold={0.5}
        ListFooterComponent={footer}
      />
    </View>
  );
}
