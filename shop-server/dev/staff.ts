import { randomUUID } from 'node:crypto';
import type { Order, Shipment } from '../state/records';
import type { Shop } from '../state/shop';
import { type Ask, found } from '../wire/ask';
import { GoTo, type Routes } from '../wire/edge';
import { html, money } from '../wire/text';
import { button, page, table } from './page';

type Step = (shop: Shop, order: Order, shipment: Shipment) => void;

/** What the staff of shop and warehouse do with an order, one after the other. */
const steps: Record<string, Step> = {
  approve({ clock }, order, shipment) {
    Object.assign(order, { state: 'confirmed', confirmedAt: clock.now() });
    shipment.state = 'pending';
  },
  pack(_, __, shipment) {
    shipment.state = 'pack_completed';
  },
  ship({ clock }, _, shipment) {
    Object.assign(shipment, { state: 'shipped', shippedAt: clock.now() });
  },
  ready(_, __, shipment) {
    shipment.state = 'ready_to_receive';
    if (shipment.pickupStoreId !== null) shipment.storePickupQrCodeValue = `LV-PICKUP-${randomUUID()}`;
  },
  hand_over({ clock }, order, shipment) {
    shipment.state = shipment.pickupStoreId === null ? 'delivered' : 'received';
    shipment.shippedAt ??= clock.now();
    Object.assign(order, { state: 'completed', completedAt: clock.now() });
  },
};

function take(ask: Ask) {
  const step = found(steps[ask.path.step ?? '']);
  const order = found(ask.shop.orders.find(({ referenceNumber }) => referenceNumber === ask.path.ref));
  for (const shipment of order.shipments) step(ask.shop, order, shipment);
  return new GoTo('/dev/staff', { state: order.state, shipments: order.shipments.map(({ state }) => state) });
}

const orderRow = ({ referenceNumber, state, channel, prices, shipments }: Order) => [
  html(referenceNumber),
  channel,
  `HK$${money(prices.total)}`,
  `${state}, ${[...new Set(shipments.map((shipment) => shipment.state))].join(', ')}`,
  Object.keys(steps)
    .map((step) => button(`/dev/staff/orders/${referenceNumber}/${step}`, step.replace('_', ' ')))
    .join(' '),
];

const isOpen = ({ state }: Order) => ['waiting_for_approval', 'reserved', 'confirmed'].includes(state);

export const staffRoutes: Routes = {
  'GET /dev/staff': ({ shop }) => {
    const orders = shop.orders.filter(isOpen);
    return page('Staff', table(['Order', 'Channel', 'Total', 'State', 'Next'], orders.map(orderRow)), {
      orders: orders.map(({ referenceNumber, state }) => ({ referenceNumber, state })),
    });
  },
  'POST /dev/staff/orders/:ref/:step': take,
};
