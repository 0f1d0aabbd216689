/*
 * Builds the localized HTML text about a shipment from the order, the cart behind it and the list
 * of stores. Location and time are worked out first, then escaped and passed as values to a
 * translation whose key depends on the kind of order and on which values are known. For that key
 * an address outranks dine-in, which outranks take-away. If the order has a dining mode, its own
 * translation is tried with the general text as default.
 */
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Cart, Order, Shipment, Store } from '@/core/records';
import { shopNow, toShopTime } from '@/core/shop-clock';
import { formatAddress } from '@/helpers/address';
import { escapeHtml } from '@/helpers/html';
import { getTableLabel } from '@/helpers/order-labels';

interface DescriptionContext {
  order: Pick<Order, 'cartMeta' | 'commerceChannel' | 'createdAt'>;
  /** The cart that the order was made from. */
  cart?: Pick<Cart, 'physicalStoreId' | 'createdAt'> | null;
  stores: readonly Store[];
}

const KEY_PREFIX = 'screens.checkoutOrderConfirmation.shipment.htmlByType';

/**
 * An unparsable date becomes `undefined`, so callers can chain `?.format` and leave the part out
 * instead of printing an invalid date.
 */
function parseShopDate(value?: string | null, serverTime?: string | null) {
  const date = toShopTime(value, serverTime ?? value);
  return date.isValid() ? date : undefined;
}

const nameOf = (store?: Store | null) => formatAddress(store?.name, ' ');

function formatPlannedTime(
  { proposedDeliveryDate, proposedDeliveryTime, pickupStore }: Shipment,
  { cartMeta, createdAt }: DescriptionContext['order'],
) {
  // A valid take-away time wins over the shipment's own delivery date and time slot, which are
  // then not read.
  const takeAwayTime = parseShopDate(cartMeta?.takeAwayTime, createdAt);
  if (takeAwayTime) {
    return pickupStore?.meta?.takeAwayTimeEnableImmediateOption && takeAwayTime.isBefore(shopNow())
      ? t([
          'screens.checkoutOrderConfirmation.shipment.takeAwayTime.immediate',
          'screens.checkout.takeAwayTime.options.immediate',
        ])
      : takeAwayTime.format('LL, LT');
  }
  const deliveryDate = parseShopDate(proposedDeliveryDate);
  // A time of day can't be parsed alone, so it is attached to the delivery date, or to today if
  // there is none. Only the time is printed, so the substitute date never shows.
  const formatTimeOfDay = (time: string) =>
    toShopTime(`${(deliveryDate ?? shopNow()).format('YYYY-MM-DD')} ${time}`).format('LT');
  const { fromTime, toTime } = proposedDeliveryTime ?? {};
  const formattedStart = [deliveryDate?.format('LL'), fromTime && formatTimeOfDay(fromTime)]
    .filter(Boolean)
    .join(' ');
  // A slot from 09:00 to 13:00 prints the date, the start, a dash and the end. If both ends are
  // equal, the single time is enough.
  return toTime && toTime !== fromTime ? `${formattedStart} - ${formatTimeOfDay(toTime)}` : formattedStart;
}

/**
 * Returns HTML that describes where and when the customer receives a shipment. Returns an empty string if
 * neither is known.
 */
export function getShipmentDescription(
  shipment: Shipment,
  { order, cart, stores }: DescriptionContext,
): string {
  const { takeAwayTime, diningMode } = order.cartMeta ?? {};
  const tableLabel = getTableLabel(order.cartMeta);
  const isDineIn =
    Boolean(cart?.physicalStoreId || tableLabel) || order.commerceChannel?.code === 'dine_in_hkd';
  const address = formatAddress(shipment.deliveryAddress?.formattedAddressLines, ', ');

  // The pickup store stands in if the cart is missing or its store isn't in the list.
  const location = isDineIn
    ? nameOf(stores.find(({ id }) => id === cart?.physicalStoreId) ?? shipment.pickupStore)
    : address || nameOf(shipment.pickupStore);
  const time = isDineIn
    ? parseShopDate(cart?.createdAt)?.format('LL, LT')
    : formatPlannedTime(shipment, order);
  const bannerUrl = address ? '' : shipment.pickupStore?.bannerImages?.[0]?.versions?.mobileLarge;
  // The result is HTML, so each value is escaped here, before it is inserted into the translated
  // markup.
  const values = {
    location: escapeHtml(location),
    time: escapeHtml(time),
    banner: escapeHtml(bannerUrl),
    table: escapeHtml(tableLabel),
  };

  const defaultType = location ? (time ? 'default' : 'locationOnly') : time ? 'timeOnly' : 'fallback';
  const type = address ? 'delivery' : isDineIn ? 'dineIn' : takeAwayTime ? 'takeAway' : defaultType;
  const text = t(`${KEY_PREFIX}.${type}`, values);
  return diningMode
    ? t(`${KEY_PREFIX}.diningMode.${camelCase(diningMode)}`, { ...values, defaultValue: text })
    : text;
}
