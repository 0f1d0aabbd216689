import { useMemo } from 'react';
import { View } from 'react-native';
import { type PagedList, PagedListContent, PagedListFooter } from '@/components/lists/paged-list';
import { SectionHeader } from '@/components/lists/section-list/SectionHeader';
import { SectionList } from '@/components/lists/section-list/SectionList';
import { t } from '@/core/locale';
import type { Order } from '@/core/records';
import { OrdersListItem } from './OrdersListItem';
import { toOrderSections } from './order-rows';
import styles from './styles';

export interface OrdersViewProps {
  list: PagedList<Order>;
  onOrderPress: (order: Order) => void;
  onEmptyScreenDonePress: () => void;
}

export function OrdersView({ list, onOrderPress, onEmptyScreenDonePress }: OrdersViewProps) {
  const sections = useMemo(() => toOrderSections(list.items), [list.items]);
  return (
    <PagedListContent
      list={list}
      empty={{
        title: t('screens.orders.emptyScreen.title'),
        buttons: [
          { title: t('screens.orders.emptyScreen.button'), tertiary: true, onPress: onEmptyScreenDonePress },
        ],
      }}
    >
      <View style={styles().screen}>
        <SectionList
          sections={sections}
          keyExtractor={({ id }) => String(id)}
          renderSectionHeader={({ section }) => <SectionHeader title={section.title} />}
          renderItem={({ item, section }) => (
            <OrdersListItem order={item} isPresent={section.isPresent} onOrderPress={onOrderPress} />
          )}
          refreshing={list.refreshing}
          onRefresh={list.refresh}
          onEndReached={list.onEndReached}
          onEndReachedThreshold={1}
          ListFooterComponent={<PagedListFooter list={list} />}
        />
      </View>
    </PagedListContent>
  );
}
