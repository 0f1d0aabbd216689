import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CallForServiceMenu } from '@/components/checkout/call-for-service-menu/CallForServiceMenu';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import styles from './styles';

export type ShopHomeViewProps =
  | { status: 'loading' }
  | { status: 'failed'; failure: unknown; onRetry: () => void }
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
    case 'loading':
      return <LoadingView />;
    case 'failed':
      return <FailureView failure={props.failure} onRetry={props.onRetry} />;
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
  }
}
