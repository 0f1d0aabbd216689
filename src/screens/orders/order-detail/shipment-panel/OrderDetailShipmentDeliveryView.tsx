import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { ImageBase64, ImageRatio } from '@/components/media/image-views';
import { OrderQrCode } from '@/components/orders/OfflinePayment';
import { orderDetailStyles } from '@/components/orders/order-detail-styles';
import { SectionTitle } from '@/components/orders/SectionTitle';
import { ShipmentProgressBar } from '@/components/orders/shipment-progress-bar/ShipmentProgressBar';
import { StoreAddress } from '@/components/stores/store-address';
import type { Order, Shipment, Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { formatAddress } from '@/helpers/address';
import { Divider, OrderNumber, Section, TitledRow } from '../blocks';
import styles from '../styles';
import { type ShipmentContent, setting, shipmentContent } from './shipment-content';

export interface ShipmentPanelProps {
  order: Order;
  shipment: Shipment;
  stores: readonly Store[];
  /** The shipment's items, rendered. */
  rows: readonly ReactNode[];
  showThankYouMessage?: boolean;
}

/** One shipment: how far it has come, where and when it reaches the customer, and what is in it. */
export function OrderDetailShipmentDeliveryView(props: ShipmentPanelProps) {
  const { order, shipment, stores, rows } = props;
  const content = shipmentContent(order, shipment, stores);
  const { text, flow, store, takeAwayTime, table, banner, logo } = content;
  return (
    <>
      {flow !== 'takeHome' && <NumberBlock {...props} content={content} />}
      {takeAwayTime && (
        <Section>
          <Banner uri={banner} />
          <View style={styles().beside}>
            <View style={styles().fill}>
              <StoreRow title={text('takeAwayLocation.title')} store={shipment.pickupStore} />
            </View>
            {logo ? (
              <View style={styles().logo}>
                <ImageBase64 uri={logo} width={54} height={51} />
              </View>
            ) : null}
          </View>
          <Divider />
          <TitledRow title={text('takeAwayTime.title')} lines={[takeAwayTime]} />
        </Section>
      )}
      {Boolean(table) && (
        <Section>
          <StoreRow title={text('dineInLocation.title')} store={store ?? shipment.store}>
            <Text style={orderDetailStyles().itemText}>{text('dineInLocation.table', { table })}</Text>
          </StoreRow>
        </Section>
      )}
      {rows.length > 0 && (
        <SectionTitle title={content.packageTitle} containerStyle={styles().packageTitle} />
      )}
      <Section>
        {rows}
        <AddressRow shipment={shipment} title={text('shippingAddress.title')} />
        {flow !== 'takeHome' && (
          <>
            <Divider />
            <TitledRow title={text('shippingInfo.title')} lines={content.information()} />
          </>
        )}
      </Section>
      {!takeAwayTime && !table && Boolean(store?.code) && (
        <Section>
          {flow === 'pickup' && <Banner uri={banner} />}
          <StoreRow title={text('storeAdress.title')} store={shipment.pickupStore} />
        </Section>
      )}
    </>
  );
}

function NumberBlock({
  order,
  shipment,
  showThankYouMessage,
  content,
}: ShipmentPanelProps & { content: ShipmentContent }) {
  const sheet = orderDetailStyles();
  const note = [sheet.itemText, styles().centred];
  return (
    <Section>
      <View style={styles().numberBlock}>
        {showThankYouMessage && (
          <Text role="heading" aria-level={2} style={sheet.thankYou}>
            {content.thankYou}
          </Text>
        )}
        <Text style={note}>{content.text('pickupQrCode.title')}</Text>
        {Boolean(content.qrCodeValue) && (
          <View style={sheet.qrCodeRow}>
            <OrderQrCode value={content.qrCodeValue} />
          </View>
        )}
        <OrderNumber>{content.orderNumber}</OrderNumber>
        {Boolean(content.qrCodeValue) && <Text style={note}>{content.qrInstructions}</Text>}
        {setting('showShipmentProgressBar', true) && (
          <ShipmentProgressBar
            shipment={shipment}
            stateOverride={order.state === 'waiting_for_approval' && order.state}
          />
        )}
      </View>
    </Section>
  );
}

function Banner({ uri }: { uri?: string | null }) {
  if (!uri) return null;
  return (
    <View style={styles().banner}>
      <ImageRatio
        source={{ uri }}
        ratio={SystemSettingService.getThemeConfig('ratioStoreLocatorThumbnail', '1:1')}
        containerStyle={orderDetailStyles().keyVisual}
      />
    </View>
  );
}

export function StoreRow({
  title,
  store,
  children,
}: {
  title?: string;
  store?: Partial<Store> | null;
  children?: ReactNode;
}) {
  return (
    <TitledRow title={title} lines={[formatAddress(store?.name)]}>
      <StoreAddress
        store={store}
        tagsStylesOverride={{ p: { ...orderDetailStyles().itemText, marginBottom: 3 } }}
      />
      {children}
    </TitledRow>
  );
}

export function AddressRow({ title, shipment: { deliveryAddress } }: { title?: string; shipment: Shipment }) {
  if (!deliveryAddress?.formattedAddressLines?.length) return null;
  return (
    <TitledRow
      title={title}
      lines={[formatAddress(deliveryAddress.formattedAddressLines), deliveryAddress.phoneData?.formatted]}
    />
  );
}
