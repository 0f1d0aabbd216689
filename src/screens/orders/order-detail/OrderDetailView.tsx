import { Fragment, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { FooterView } from '@/components/layout/footer-view';
import { HrLine } from '@/components/layout/hr-line';
import { Text } from '@/components/layout/text';
import { RefreshableScrollView, type RefreshProps } from '@/components/lists/refresh';
import { orderDetailStyles } from '@/components/orders/order-detail-styles';
import { OrderRowItem } from '@/components/orders/order-line-item/OrderRowItem';
import { PriceSummary } from '@/components/orders/order-total-detail/PriceSummary';
import { t } from '@/core/locale';
import type { Order, Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { useWindow } from '@/platform/window';
import { OrderDetailListHeader } from './OrderDetailListHeader';
import {
  getReturnedLineIds,
  getSectionNames,
  getShipmentPanels,
  showsOrderNumberInPanels,
} from './order-content';
import { Payments } from './Payments';
import { OrderDetailShipmentDeliveryView } from './shipment-panel/OrderDetailShipmentDeliveryView';
import styles from './styles';

/** Handlers for the buttons below the order. A button is hidden if its handler is undefined. */
interface OrderActions {
  onPressCancelOrder?: () => void;
  onReturnRequest?: () => void;
  onReturnDetail?: () => void;
}

export type OrderDetailViewProps = {
  isCheckoutComplete: boolean;
  onPressContinue: () => void;
  onPressViewOrders: () => void;
} & (
  | { status: 'loading' }
  | { status: 'failed'; failure: unknown; onRetry: () => void }
  | ({ status: 'ready'; order: Order; stores: readonly Store[] } & RefreshProps & OrderActions)
);

type ReadyProps = Extract<OrderDetailViewProps, { status: 'ready' }>;

export function OrderDetailView(props: OrderDetailViewProps) {
  if (props.status === 'loading') return <LoadingView />;
  return (
    <View style={styles().screen}>
      {props.status === 'ready' ? (
        <OrderSections {...props} />
      ) : (
        <ScrollView contentContainerStyle={styles().grow}>
          <FailureView
            failure={props.failure}
            onRetry={props.onRetry}
            subtitle={t('screens.orderDetail.errorScreen.title')}
          />
          <ViewOrdersButton {...props} />
        </ScrollView>
      )}
      {props.isCheckoutComplete && (
        <FooterView title={t('screens.orderDetail.buttons.continue')} onPress={props.onPressContinue} />
      )}
    </View>
  );
}

const ViewOrdersButton = ({ isCheckoutComplete, onPressViewOrders }: OrderDetailViewProps) =>
  isCheckoutComplete && (
    <View style={orderDetailStyles().buttonBox}>
      <Button
        outlined
        fullWidth
        title={t('screens.orderDetail.buttons.viewOrders')}
        onPress={onPressViewOrders}
      />
    </View>
  );

function OrderSections(props: ReadyProps) {
  const { order, isCheckoutComplete } = props;
  const sheet = orderDetailStyles();
  const { bottom } = useWindow().insets;
  const sections: Record<string, ReactNode> = {
    orderSummary: !showsOrderNumberInPanels(order) && (
      <OrderDetailListHeader order={order} showThankYouMessage={isCheckoutComplete} />
    ),
    shipments: <Shipments {...props} />,
    payments: <Payments order={order} />,
    priceSummary: (
      <PriceSummary order={order}>
        <ViewOrdersButton {...props} />
      </PriceSummary>
    ),
    footnote: <Text style={sheet.footnote}>{t('screens.orderDetail.footnote.text')}</Text>,
  };
  return (
    <RefreshableScrollView
      refreshing={props.refreshing}
      onRefresh={props.onRefresh}
      style={sheet.container}
      contentContainerStyle={!isCheckoutComplete && { paddingBottom: bottom }}
    >
      {getSectionNames().map((name) => (
        <Fragment key={name}>{Object.hasOwn(sections, name) && sections[name]}</Fragment>
      ))}
      <OrderDetailListFooter {...props} />
    </RefreshableScrollView>
  );
}

function Shipments({ order, stores, isCheckoutComplete }: ReadyProps) {
  const rowOptions = {
    currencyCode: order.currencyCode,
    returnRequestOrderLineIds: getReturnedLineIds(order),
    enableThumbnail: SystemSettingService.getThemeConfig('screens.orderDetail.item.enableThumbnail', true),
  };
  return getShipmentPanels(order).map(({ shipment, rows }) => (
    <OrderDetailShipmentDeliveryView
      key={shipment.id}
      order={order}
      shipment={shipment}
      stores={stores}
      showThankYouMessage={isCheckoutComplete && showsOrderNumberInPanels(order)}
      rows={rows.map((row, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: fee rows have no id
        <Fragment key={index}>
          {index > 0 && <HrLine style={orderDetailStyles().divider} />}
          <OrderRowItem row={row} {...rowOptions} />
        </Fragment>
      ))}
    />
  ));
}

function OrderDetailListFooter({ onPressCancelOrder, onReturnRequest, onReturnDetail }: OrderActions) {
  const buttons = [
    { title: t('screens.orderDetail.title.returnRequestButton'), onPress: onReturnRequest },
    { title: t('screens.orderDetail.title.returnDetailButton'), onPress: onReturnDetail },
    { title: t('screens.orderDetail.buttons.cancelOrder'), onPress: onPressCancelOrder },
  ].filter(({ onPress }) => onPress);
  if (!buttons.length) return null;
  return (
    <View style={[orderDetailStyles().buttonBox, styles().buttons]}>
      {buttons.map((button) => (
        <Button key={button.title} outlined fullWidth {...button} />
      ))}
    </View>
  );
}
