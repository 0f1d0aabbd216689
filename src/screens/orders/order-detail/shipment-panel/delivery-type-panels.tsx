// Simpler alternatives to `OrderDetailShipmentDeliveryView`. Currently, no screen uses them.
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
import { getShipmentContent } from './shipment-content';

const KEY_PREFIX = 'screens.orderDetail.deliveryAddressPanel';

function PackageSection({ shipment, rows, children }: ShipmentPanelProps & { children?: ReactNode }) {
  return (
    <Section>
      <SectionTitle title={t('screens.orderDetail.deliveryPackage', { count: shipment.packageNumber })} />
      {rows}
      {children}
    </Section>
  );
}

export const OrderDetailShipmentDeliveredByCvsView = (props: ShipmentPanelProps) => (
  <PackageSection {...props} />
);

export const OrderDetailShipmentWarehouseView = (props: ShipmentPanelProps) => (
  <PackageSection {...props}>
    <AddressRow title={t(`${KEY_PREFIX}.shippingAddress.title`)} shipment={props.shipment} />
    <TitledRow
      title={t(`${KEY_PREFIX}.shippingInfo.title`)}
      lines={getShipmentContent(props.order, props.shipment, props.stores).getInformationLines(true)}
    />
  </PackageSection>
);

export function OrderDetailShipmentPickupView(props: ShipmentPanelProps) {
  const { store, frontendState, state, storePickupQrCodeValue } = props.shipment;
  const sheet = orderDetailStyles();
  return (
    <PackageSection {...props}>
      <StoreRow title={t(`${KEY_PREFIX}.storeAdress.title`)} store={store} />
      {(frontendState || state) === 'ready_to_receive' && Boolean(storePickupQrCodeValue) && (
        <View style={[sheet.itemRow, sheet.qrCodeRow]}>
          <OrderQrCode value={storePickupQrCodeValue} />
          <Text style={sheet.itemText}>{t('screens.memberQrcode.instructions')}</Text>
        </View>
      )}
    </PackageSection>
  );
}

export const OrderDetailShipmentTakeHomeView = (props: ShipmentPanelProps) => (
  <PackageSection {...props}>
    {!isEmpty(props.shipment.store) && (
      <StoreRow
        title={t(`${KEY_PREFIX}.storeAdress.title`)}
        store={{ ...props.shipment.store, name: null }}
      />
    )}
  </PackageSection>
);

export const deliveryTypePanels: Record<string, ComponentType<ShipmentPanelProps>> = {
  delivered_by_cvs: OrderDetailShipmentDeliveredByCvsView,
  electronic_purchase: OrderDetailShipmentDeliveredByCvsView,
  shipped_from_warehouse: OrderDetailShipmentWarehouseView,
  collect_at_store: OrderDetailShipmentPickupView,
  take_home: OrderDetailShipmentTakeHomeView,
};
