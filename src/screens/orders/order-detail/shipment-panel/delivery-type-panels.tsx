import type { ComponentType, ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { OrderQrCode } from '@/components/orders/OfflinePayment';
import { orderDetailStyles } from '@/components/orders/order-detail-styles';
import { SectionTitle } from '@/components/orders/SectionTitle';
import { isEmpty } from '@/core/json';
import { t } from '@/core/locale';
import { Section, TitledRow } from '../blocks';
import { AddressRow, type ShipmentPanelProps, StoreRow } from './OrderDetailShipmentDeliveryView';
import { shipmentContent } from './shipment-content';

const PANEL = 'screens.orderDetail.deliveryAddressPanel';

function Package({ shipment, rows, children }: ShipmentPanelProps & { children?: ReactNode }) {
  return (
    <Section>
      <SectionTitle title={t('screens.orderDetail.deliveryPackage', { count: shipment.packageNumber })} />
      {rows}
      {children}
    </Section>
  );
}

export const OrderDetailShipmentDeliveredByCvsView = (props: ShipmentPanelProps) => <Package {...props} />;

export const OrderDetailShipmentWarehouseView = (props: ShipmentPanelProps) => (
  <Package {...props}>
    <AddressRow title={t(`${PANEL}.shippingAddress.title`)} shipment={props.shipment} />
    <TitledRow
      title={t(`${PANEL}.shippingInfo.title`)}
      lines={shipmentContent(props.order, props.shipment, props.stores).information(true)}
    />
  </Package>
);

export function OrderDetailShipmentPickupView(props: ShipmentPanelProps) {
  const { store, frontendState, state, storePickupQrCodeValue } = props.shipment;
  const sheet = orderDetailStyles();
  return (
    <Package {...props}>
      <StoreRow title={t(`${PANEL}.storeAdress.title`)} store={store} />
      {(frontendState || state) === 'ready_to_receive' && Boolean(storePickupQrCodeValue) && (
        <View style={[sheet.itemRow, sheet.qrCodeRow]}>
          <OrderQrCode value={storePickupQrCodeValue} />
          <Text style={sheet.itemText}>{t('screens.memberQrcode.instructions')}</Text>
        </View>
      )}
    </Package>
  );
}

export const OrderDetailShipmentTakeHomeView = (props: ShipmentPanelProps) => (
  <Package {...props}>
    {!isEmpty(props.shipment.store) && (
      <StoreRow title={t(`${PANEL}.storeAdress.title`)} store={{ ...props.shipment.store, name: null }} />
    )}
  </Package>
);

/** Simpler panels by delivery type. The order detail uses `OrderDetailShipmentDeliveryView` for all of them. */
export const deliveryTypePanels: Record<string, ComponentType<ShipmentPanelProps>> = {
  delivered_by_cvs: OrderDetailShipmentDeliveredByCvsView,
  electronic_purchase: OrderDetailShipmentDeliveredByCvsView,
  shipped_from_warehouse: OrderDetailShipmentWarehouseView,
  collect_at_store: OrderDetailShipmentPickupView,
  take_home: OrderDetailShipmentTakeHomeView,
};
