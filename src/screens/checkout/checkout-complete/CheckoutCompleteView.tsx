/*
 * Chooses what the completed order screen shows for each request status. A loaded order is laid
 * out as header, shipments and footer in one scroll view, with the button for leaving the screen
 * fixed below it.
 */
import { ScrollView, View } from 'react-native';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { FooterView } from '@/components/layout/footer-view';
import { t } from '@/core/locale';
import type { Order } from '@/core/records';
import { CheckoutCompleteListFooter } from './CheckoutCompleteListFooter';
import { CheckoutCompleteListHeader } from './CheckoutCompleteListHeader';
import { CheckoutCompleteShipment } from './CheckoutCompleteShipment';
import styles from './styles';

/**
 * The status decides which other props exist, so `order` can only be read once the status is known
 * to be `ready`.
 */
export type CheckoutCompleteViewProps = { onContinue: () => void } & (
  | { status: 'loading' }
  | { status: 'failed'; failure: unknown; onRetry: () => void }
  | { status: 'ready'; order: Order }
);

export function CheckoutCompleteView(props: CheckoutCompleteViewProps) {
  // Returns before the button is rendered, so the customer can't continue while the order is
  // loading. After a failure the button is there, next to the retry.
  if (props.status === 'loading') return <LoadingView />;
  return (
    <View style={styles().screen}>
      {props.status === 'failed' ? (
        <FailureView failure={props.failure} onRetry={props.onRetry} />
      ) : (
        <ScrollView contentContainerStyle={styles().content}>
          <CheckoutCompleteListHeader order={props.order} />
          {props.order.shipments?.map((shipment) => (
            <CheckoutCompleteShipment
              key={shipment.id}
              shipment={shipment}
              currencyCode={props.order.currencyCode}
            />
          ))}
          <CheckoutCompleteListFooter order={props.order} />
        </ScrollView>
      )}
      <FooterView title={t('screens.checkoutComplete.button.continueShopping')} onPress={props.onContinue} />
    </View>
  );
}
