import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Cart, Order, Shipment, Store } from '@/core/records';
import { shopNow, toShopTime } from '@/core/shop-clock';
import { formatAddress } from '@/helpers/address';
import { escapeHtml } from '@/helpers/html';
import { getTableLabel } from '@/helpers/order-labels';

interface Context {
  order: Pick<Order, 'cartMeta' | 'commerceChannel' | 'createdAt'>;
  /** The cart that the order was made from. */
  cart?: Pick<Cart, 'physicalStoreId' | 'createdAt'> | null;
  stores: readonly Store[];
}

const KEYS = 'screens.checkoutOrderConfirmation.shipment.htmlByType';

function validDate(value?: string | null, near?: string | null) {
  const date = toShopTime(value, near ?? value);
  return date.isValid() ? date : undefined;
}

const nameOf = (store?: Store | null) => formatAddress(store?.name, ' ');

function plannedTime(
  { proposedDeliveryDate, proposedDeliveryTime, pickupStore }: Shipment,
  { cartMeta, createdAt }: Context['order'],
) {
  const takeAway = validDate(cartMeta?.takeAwayTime, createdAt);
  if (takeAway) {
    return pickupStore?.meta?.takeAwayTimeEnableImmediateOption && takeAway.isBefore(shopNow())
      ? t([
          'screens.checkoutOrderConfirmation.shipment.takeAwayTime.immediate',
          'screens.checkout.takeAwayTime.options.immediate',
        ])
      : takeAway.format('LL, LT');
  }
  const date = validDate(proposedDeliveryDate);
  const timeOfDay = (time: string) =>
    toShopTime(`${(date ?? shopNow()).format('YYYY-MM-DD')} ${time}`).format('LT');
  const { fromTime, toTime } = proposedDeliveryTime ?? {};
  const start = [date?.format('LL'), fromTime && timeOfDay(fromTime)].filter(Boolean).join(' ');
  return toTime && toTime !== fromTime ? `${start} - ${timeOfDay(toTime)}` : start;
}

/** HTML that says where and when a shipment reaches the customer; empty when there is nothing to say. */
export function getShipmentDescription(shipment: Shipment, { order, cart, stores }: Context): string {
  const { takeAwayTime, diningMode } = order.cartMeta ?? {};
  const table = getTableLabel(order.cartMeta);
  const isDineIn = Boolean(cart?.physicalStoreId || table) || order.commerceChannel?.code === 'dine_in_hkd';
  const address = formatAddress(shipment.deliveryAddress?.formattedAddressLines, ', ');

  const location = isDineIn
    ? nameOf(stores.find(({ id }) => id === cart?.physicalStoreId) ?? shipment.pickupStore)
    : address || nameOf(shipment.pickupStore);
  const time = isDineIn ? validDate(cart?.createdAt)?.format('LL, LT') : plannedTime(shipment, order);
  const banner = address ? '' : shipment.pickupStore?.bannerImages?.[0]?.versions?.mobileLarge;
  const values = {
    location: escapeHtml(location),
    time: escapeHtml(time),
    banner: escapeHtml(banner),
    table: escapeHtml(table),
  };

  const plain = location ? (time ? 'default' : 'locationOnly') : time ? 'timeOnly' : 'fallback';
  const type = address ? 'delivery' : isDineIn ? 'dineIn' : takeAwayTime ? 'takeAway' : plain;
  const text = t(`${KEYS}.${type}`, values);
  return diningMode
    ? t(`${KEYS}.diningMode.${camelCase(diningMode)}`, { ...values, defaultValue: text })
    : text;
}
