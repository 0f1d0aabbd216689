import { isRecord } from '@/core/json';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Order, Shipment, Store } from '@/core/records';
import { createThemeConfigReader } from '@/core/settings';
import { toShopTime } from '@/core/shop-clock';
import { formatDate } from '@/helpers/dates';
import { getOrderNumber, getTableLabel } from '@/helpers/order-labels';
import { OrderService } from '@/services/orders/order-service';
import { createOrderTranslator } from '@/services/orders/order-texts';

const PANEL = 'screens.orderDetail.deliveryAddressPanel';
const ON_ITS_WAY = ['authorized', 'confirmed', 'pending', 'shipped'];

export const setting = createThemeConfigReader('screens.orderDetail');

function qrStates({ deliveryType }: Shipment): unknown[] {
  const statesAt = (place: string) => setting(`storePickupQrCodeDisplay${place}`);
  const configured = [`.${camelCase(deliveryType?.code ?? '')}`, '.default', '']
    .map(statesAt)
    .find((states) => states?.length && !isRecord(states));
  return [configured ?? 'readyToReceive'].flat();
}

/** The label's key and the value of when the shipment is to arrive. */
function proposedDelivery({ proposedDeliveryDate, proposedDeliveryTime }: Shipment) {
  const date = formatDate(proposedDeliveryDate);
  const time = [proposedDeliveryTime?.fromTime, proposedDeliveryTime?.toTime].filter(Boolean).join(' - ');
  const key =
    date && !time
      ? 'proposedDeliveryDate'
      : time && !date
        ? 'proposedDeliveryTime'
        : 'proposedDeliveryDateTime';
  return { key, value: [date, time].filter(Boolean).join(', ') };
}

/** Everything that the panel of one shipment says, and which of its blocks show. */
export function shipmentContent(order: Order, shipment: Shipment, stores: readonly Store[]) {
  const lookUp = createOrderTranslator(order, shipment);
  const text = (key: string, values?: Record<string, unknown>) => lookUp(`${PANEL}.${key}`, values);
  const state = camelCase(shipment.frontendState || shipment.state || '');
  const { pickupStore, storePickupQrCodeValue } = shipment;
  const store = (pickupStore?.code && stores.find(({ code }) => code === pickupStore.code)) || pickupStore;

  function information(withProposal = ON_ITS_WAY.includes(state)) {
    const proposal = proposedDelivery(shipment);
    // Whoever takes the order away has chosen a time, which the panel shows.
    const unspecified = takeAwayTime() ? '' : text('shippingInfo.proposedDeliveryDateUnspecified');
    const entries = {
      shipment: String(shipment.id),
      shippingCompany: shipment.courierService?.name,
      [proposal.key]: withProposal && (proposal.value || unspecified),
      delivery: text(`shippingInfo.statusValue.${camelCase(shipment.state ?? 'default')}`) ?? '--',
    };
    return Object.entries(entries).flatMap(([key, value]) =>
      value ? `${text(`shippingInfo.${key}`)}: ${value}` : [],
    );
  }

  function takeAwayTime() {
    const time = toShopTime(order.cartMeta?.takeAwayTime || null, order.createdAt);
    if (!time.isValid()) return undefined;
    const isImmediate =
      (store?.meta?.takeAwayTimeEnableImmediateOption ?? true) && time.isBefore(toShopTime(order.createdAt));
    return isImmediate
      ? t(`${PANEL}.takeAwayTime.immediateTime`, { date: time.format('L'), time: time.format('LT') })
      : time.format('L LT');
  }

  return {
    text,
    store,
    information,
    flow: OrderService.getShipmentFlow(shipment),
    orderNumber: getOrderNumber({ ...order, shipments: [shipment] }),
    thankYou: lookUp('screens.checkoutComplete.paymentComplete.thankYou'),
    packageTitle: lookUp('screens.orderDetail.deliveryPackage', { count: shipment.packageNumber }),
    qrCodeValue: qrStates(shipment).includes(state) ? storePickupQrCodeValue : undefined,
    qrInstructions: lookUp([
      `${PANEL}.pickupQrCode.${state}.instructions`,
      `${PANEL}.pickupQrCode.instructions`,
    ]),
    banner: setting('enablePickupStoreThumbnail', true)
      ? store?.bannerImages?.[0]?.versions?.mobileLarge
      : undefined,
    logo: store?.meta?.brandLogo || store?.iconDataUri,
    takeAwayTime: takeAwayTime(),
    table: getTableLabel(order.cartMeta),
  };
}

export type ShipmentContent = ReturnType<typeof shipmentContent>;
