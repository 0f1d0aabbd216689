import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CallForServiceMenu } from '@/components/checkout/call-for-service-menu/CallForServiceMenu';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { type LoadingOrFailedProps, StatusView } from '@/components/feedback/status-view';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import styles from './styles';

export type ShopHomeViewProps =
  | LoadingOrFailedProps
  | {
      status: 'empty';
      reason: 'noOrderMethod' | 'storeClosed' | 'checkoutDisabled';
      onSelectOrderMethod: () => void;
      /** Set only at a table, where diners need their bill even if the restaurant accepts no more orders. */
      onViewPlacedOrders?: () => void;
    }
  | { status: 'ready'; children: ReactNode; showsServiceMenu: boolean; onDineInCartCheckout: () => void };

export function ShopHomeView(props: ShopHomeViewProps) {
  switch (props.status) {
    case 'empty':
      return (
        <EmptyScreen
          icon={props.reason !== 'noOrderMethod' && <Icon name="LogoNotExist" />}
          title={t(`screens.search.${props.reason}.title`)}
          buttons={[
            ...(props.onViewPlacedOrders
              ? [{ title: t('ui.dineInBanner.orderPlacedList.title'), onPress: props.onViewPlacedOrders }]
              : []),
            { title: t(`screens.search.${props.reason}.button`), onPress: props.onSelectOrderMethod },
          ]}
        />
      );
    case 'ready':
      return (
        <View style={styles().screen}>
          {props.children}
          {props.showsServiceMenu && <CallForServiceMenu onDineInCartCheckout={props.onDineInCartCheckout} />}
        </View>
      );
    default:
      return <StatusView {...props} />;
  }
}
