import type { ReactElement } from 'react';
import { View } from 'react-native';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { List } from '@/components/lists/list';
import { keyExtractor } from '@/helpers/lists';
import { FilterListRow } from './FilterListRow';
import styles from './styles';
import type { FilterListItem } from './types';

export interface FilterListViewProps {
  data: readonly FilterListItem[];
  /** The filter type of all rows. Omit this if each row has its own filter type. */
  filterType?: string;
  inListOrder?: boolean;
  emptyTitle?: string;
  footer?: ReactElement;
  onPressRow: (option: FilterListItem) => void;
  onEndReached?: () => void;
}

const getRowKey = (option: FilterListItem, index: number) =>
  keyExtractor(option, index, 'code', 'filter-list');

export function FilterListView({
  data,
  filterType,
  inListOrder,
  emptyTitle,
  footer,
  onPressRow,
  onEndReached,
}: FilterListViewProps) {
  if (!data.length && emptyTitle) return <EmptyScreen title={emptyTitle} />;
  return (
    <View style={styles().screen}>
      <List
        data={data as FilterListItem[]}
        keyExtractor={getRowKey}
        renderItem={({ item }) => (
          <FilterListRow
            option={item}
            filterType={filterType ?? ('filterType' in item ? item.filterType : '')}
            isSingleChoice={filterType === 'categoryCode'}
            inListOrder={inListOrder}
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
