import { isRecord } from '@/core/json';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Order, Shipment, Store } from '@/core/records';
import { createThemeConfigReader } from '@/core/settings';
import { toShopTime } from '@/core/shop-clock';
import { formatDate } from '@/helpers/dates';
import { getOrderNumber, getTableLabel } from '@/helpers/order-labels';
import { OrderService } from '@/services/orders/order-service';
import { createOrderTranslator } from '@/services/orders/order-translator';
import { isOpenAfterFailedPayment } from '@/services/payment/order-status';

const KEY_PREFIX = 'screens.orderDetail.deliveryAddressPanel';
const UNDELIVERED_STATES = ['authorized', 'confirmed', 'pending', 'shipped'];

export const getThemeOption = createThemeConfigReader('screens.orderDetail');

/** Returns the shipment states in which the panel shows the pickup QR code. */
function getQrCodeStates({ deliveryType }: Shipment): unknown[] {
  const getConfiguredStates = (keySuffix: string) => getThemeOption(`storePickupQrCodeDisplay${keySuffix}`);
  const configuredStates = [`.${camelCase(deliveryType?.code ?? '')}`, '.default', '']
    .map(getConfiguredStates)
    .find((states) => states?.length && !isRecord(states));
  return [configuredStates ?? 'readyToReceive'].flat();
}

/** Returns the formatted date and time of the proposed delivery, and the translation key for their label. */
function getProposedDelivery({ proposedDeliveryDate, proposedDeliveryTime }: Shipment) {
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

/** Returns the content of a shipment panel. The panel hides sections that have no value. */
export function getShipmentContent(order: Order, shipment: Shipment, stores: readonly Store[]) {
  const translate = createOrderTranslator(order, shipment);
  const getPanelText = (key: string, values?: Record<string, unknown>) =>
    translate(`${KEY_PREFIX}.${key}`, values);
  const state = camelCase(shipment.frontendState || shipment.state || '');
  // Hide the progress after a failed payment. The shipment's state would say "Preparing".
  const showsProgress = !isOpenAfterFailedPayment(order);
  const { pickupStore, storePickupQrCodeValue } = shipment;
  const store = (pickupStore?.code && stores.find(({ code }) => code === pickupStore.code)) || pickupStore;

  function getInformationLines(showsProposedDelivery = UNDELIVERED_STATES.includes(state)) {
    const proposedDelivery = getProposedDelivery(shipment);
    // Omit the "unspecified" text for take-away orders, whose pickup time appears in a separate section.
    const unspecifiedText = formatTakeAwayTime()
      ? ''
      : getPanelText('shippingInfo.proposedDeliveryDateUnspecified');
    const valuesByKey = {
      shipment: String(shipment.id),
      shippingCompany: shipment.courierService?.name,
      [proposedDelivery.key]: showsProposedDelivery && (proposedDelivery.value || unspecifiedText),
      delivery:
        showsProgress &&
        (getPanelText(`shippingInfo.statusValue.${camelCase(shipment.state ?? 'default')}`) ?? '--'),
    };
    return Object.entries(valuesByKey).flatMap(([key, value]) =>
      value ? `${getPanelText(`shippingInfo.${key}`)}: ${value}` : [],
    );
  }

  function formatTakeAwayTime() {
    const takeAwayTime = toShopTime(order.cartMeta?.takeAwayTime || null, order.createdAt);
    if (!takeAwayTime.isValid()) return undefined;
    const isImmediatePickup =
      (store?.meta?.takeAwayTimeEnableImmediateOption ?? true) &&
      takeAwayTime.isBefore(toShopTime(order.createdAt));
    return isImmediatePickup
      ? t(`${KEY_PREFIX}.takeAwayTime.immediateTime`, {
          date: takeAwayTime.format('L'),
          time: takeAwayTime.format('LT'),
        })
      : takeAwayTime.format('L LT');
  }

  return {
    getPanelText,
    store,
    showsProgress,
    getInformationLines,
    flow: OrderService.getShipmentFlow(shipment),
    orderNumber: getOrderNumber({ ...order, shipments: [shipment] }),
    thankYou: translate('screens.checkoutComplete.paymentComplete.thankYou'),
    packageTitle: translate('screens.orderDetail.deliveryPackage', { count: shipment.packageNumber }),
    qrCodeValue: getQrCodeStates(shipment).includes(state) ? storePickupQrCodeValue : undefined,
    qrInstructions: translate([
      `${KEY_PREFIX}.pickupQrCode.${state}.instructions`,
      `${KEY_PREFIX}.pickupQrCode.instructions`,
    ]),
    bannerUri: getThemeOption('enablePickupStoreThumbnail', true)
      ? store?.bannerImages?.[0]?.versions?.mobileLarge
      : undefined,
    logoUri: store?.meta?.brandLogo || store?.iconDataUri,
    takeAwayTime: formatTakeAwayTime(),
    tableLabel: getTableLabel(order.cartMeta),
  };
}

export type ShipmentContent = ReturnType<typeof getShipmentContent>;
