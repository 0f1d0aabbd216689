import { useMemo } from 'react';
import { View } from 'react-native';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { type PagedList, PagedListFooter } from '@/components/lists/paged-list';
import { RefreshableScrollView, type RefreshProps } from '@/components/lists/refresh';
import { SectionHeader } from '@/components/lists/section-list/SectionHeader';
import { SectionList } from '@/components/lists/section-list/SectionList';
import { t } from '@/core/locale';
import type { Order } from '@/core/records';
import { OrdersListItem } from './OrdersListItem';
import { toOrderSections } from './order-rows';
import styles from './styles';

export type OrdersViewProps =
  | { status: 'loading' }
  | { status: 'failed'; failure: unknown; onRetry: () => void }
  | ({ status: 'empty'; onEmptyScreenDonePress: () => void } & RefreshProps)
  | { status: 'ready'; list: PagedList<Order>; onOrderPress: (order: Order) => void };

export function OrdersView(props: OrdersViewProps) {
  switch (props.status) {
    case 'loading':
      return <LoadingView />;
    case 'failed':
      return <FailureView failure={props.failure} onRetry={props.onRetry} />;
    case 'empty':
      return (
        <RefreshableScrollView
          refreshing={props.refreshing}
          onRefresh={props.onRefresh}
          contentContainerStyle={styles().grow}
        >
          <EmptyScreen
            title={t('screens.orders.emptyScreen.title')}
            buttons={[
              {
                title: t('screens.orders.emptyScreen.button'),
                tertiary: true,
                onPress: props.onEmptyScreenDonePress,
              },
            ]}
          />
        </RefreshableScrollView>
      );
    case 'ready':
      return <OrderList {...props} />;
  }
}

function OrderList({ list, onOrderPress }: Extract<OrdersViewProps, { status: 'ready' }>) {
  const sections = useMemo(() => toOrderSections(list.items), [list.items]);
  return (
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
  );
}
