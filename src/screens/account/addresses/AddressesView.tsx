import { View } from 'react-native';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { type LoadingOrFailedProps, StatusView } from '@/components/feedback/status-view';
import { FooterView } from '@/components/layout/footer-view';
import { List } from '@/components/lists/list';
import { type PagedList, PagedListFooter } from '@/components/lists/paged-list';
import { RefreshableScrollView } from '@/components/lists/refresh';
import { t } from '@/core/locale';
import type { DeliveryAddress } from '@/core/records';
import { AddressListItem, type AddressRowProps } from './AddressListItem';
import styles from './styles';

interface LoadedProps {
  refreshing: boolean;
  onRefresh: () => void;
  onAddNewAddress: () => void;
}

interface ReadyProps extends LoadedProps, AddressRowProps {
  addresses: DeliveryAddress[];
  list: PagedList<DeliveryAddress>;
  selectedId?: number;
  onContinue: () => void;
}

export type AddressesViewProps =
  LoadingOrFailedProps | ({ status: 'empty' } & LoadedProps) | ({ status: 'ready' } & ReadyProps);

export function AddressesView(props: AddressesViewProps) {
  switch (props.status) {
    case 'empty':
      return (
        <RefreshableScrollView refreshing={props.refreshing} onRefresh={props.onRefresh}>
          <EmptyScreen
            title={t('screens.addresses.emptyScreen.title')}
            buttons={[{ title: t('screens.addresses.emptyScreen.button'), onPress: props.onAddNewAddress }]}
          />
        </RefreshableScrollView>
      );
    case 'ready':
      return <AddressList {...props} />;
    default:
      return <StatusView {...props} />;
  }
}

const getKey = ({ id }: DeliveryAddress) => String(id);

function AddressList({
  addresses,
  list,
  selectedId,
  refreshing,
  onRefresh,
  onAddNewAddress,
  onContinue,
  ...rowProps
}: ReadyProps) {
  return (
    <View style={styles().screen}>
      <List
        data={addresses}
        keyExtractor={getKey}
        renderItem={({ item }) => (
          <AddressListItem {...rowProps} address={item} selected={item.id === selectedId} />
        )}
        refreshing={refreshing}
        onRefresh={onRefresh}
        onEndReached={list.onEndReached}
        onEndReachedThreshold={1}
        ListFooterComponent={list.moreFailed ? <PagedListFooter list={list} /> : null}
      />
      {rowProps.selectable ? (
        <FooterView title={t('screens.addresses.button.continue')} onPress={onContinue} />
      ) : (
        <FooterView title={t('screens.addresses.footerButton.addAddress')} onPress={onAddNewAddress} />
      )}
    </View>
  );
}
