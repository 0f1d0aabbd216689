import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { ImageBase64, ImageRatio } from '@/components/media/image-views';
import { OrderQrCode } from '@/components/orders/OfflinePayment';
import { OrderNumber } from '@/components/orders/OrderNumber';
import { orderDetailStyles } from '@/components/orders/order-detail-styles';
import { SectionTitle } from '@/components/orders/SectionTitle';
import { ShipmentProgressBar } from '@/components/orders/shipment-progress-bar/ShipmentProgressBar';
import { StoreAddress } from '@/components/stores/store-address';
import { t } from '@/core/locale';
import type { Order, Shipment, Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { formatAddress } from '@/helpers/address';
import { Divider, Section, TitledRow } from '../blocks';
import styles from '../styles';
import { getShipmentContent, getThemeOption, type ShipmentContent } from './shipment-content';

export interface ShipmentPanelProps {
  order: Order;
  shipment: Shipment;
  stores: readonly Store[];
  /** Rendered rows for the shipment's items and fees. */
  rows: readonly ReactNode[];
  showThankYouMessage?: boolean;
}

/** Shows a shipment's progress, its items, and where and when the customer receives it. */
export function OrderDetailShipmentDeliveryView(props: ShipmentPanelProps) {
  const { order, shipment, stores, rows } = props;
  const content = getShipmentContent(order, shipment, stores);
  const { getPanelText, flow, store, takeAwayTime, tableLabel, bannerUri, logoUri } = content;
  return (
    <>
      {flow !== 'takeHome' && <OrderNumberBlock {...props} content={content} />}
      {takeAwayTime && (
        <Section>
          <Banner uri={bannerUri} />
          <View style={styles().row}>
            <View style={styles().fill}>
              <StoreRow title={getPanelText('takeAwayLocation.title')} store={shipment.pickupStore} />
            </View>
            {logoUri ? (
              <View style={styles().logo}>
                <ImageBase64 uri={logoUri} width={54} height={51} />
              </View>
            ) : null}
          </View>
          <Divider />
          <TitledRow title={getPanelText('takeAwayTime.title')} lines={[takeAwayTime]} />
        </Section>
      )}
      {Boolean(tableLabel) && (
        <Section>
          <StoreRow title={getPanelText('dineInLocation.title')} store={store ?? shipment.store}>
            <Text style={orderDetailStyles().itemText}>
              {getPanelText('dineInLocation.table', { table: tableLabel })}
            </Text>
          </StoreRow>
        </Section>
      )}
      {rows.length > 0 && (
        <SectionTitle title={content.packageTitle} containerStyle={styles().packageTitle} />
      )}
      <Section>
        {rows}
        <AddressRow shipment={shipment} title={getPanelText('shippingAddress.title')} />
        {flow !== 'takeHome' && (
          <>
            <Divider />
            <TitledRow title={getPanelText('shippingInfo.title')} lines={content.getInformationLines()} />
          </>
        )}
      </Section>
      {!takeAwayTime && !tableLabel && Boolean(store?.code) && (
        <Section>
          {flow === 'pickup' && <Banner uri={bannerUri} />}
          <StoreRow title={getPanelText('storeAdress.title')} store={shipment.pickupStore} />
        </Section>
      )}
    </>
  );
}

function OrderNumberBlock({
  order,
  shipment,
  showThankYouMessage,
  content,
}: ShipmentPanelProps & { content: ShipmentContent }) {
  const sheet = orderDetailStyles();
  const noteStyle = [sheet.itemText, styles().centredText];
  return (
    <Section>
      <View style={styles().numberBlock}>
        {showThankYouMessage && (
          <Text role="heading" aria-level={2} style={sheet.thankYou}>
            {content.thankYou}
          </Text>
        )}
        <Text style={noteStyle}>{content.getPanelText('pickupQrCode.title')}</Text>
        {Boolean(content.qrCodeValue) && (
          <View style={sheet.qrCodeRow}>
            <OrderQrCode value={content.qrCodeValue} />
          </View>
        )}
        <OrderNumber selectable style={sheet.orderNumber}>
          {content.orderNumber}
        </OrderNumber>
        {Boolean(content.qrCodeValue) && <Text style={noteStyle}>{content.qrInstructions}</Text>}
        {!content.showsProgress && (
          <Text style={[sheet.itemTitle, styles().centredText]}>
            {t('screens.orders.statusLabelText.paymentPending')}
          </Text>
        )}
        {content.showsProgress && getThemeOption('showShipmentProgressBar', true) && (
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
