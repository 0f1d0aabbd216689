import { randomUUID } from 'node:crypto';
import type { Cart } from '../state/records';
import { cartView } from '../views/carts';
import { type Ask, found } from '../wire/ask';
import type { Routes } from '../wire/edge';
import { Refusal } from '../wire/errors';

const firstDeliveryType: Record<string, string> = {
  ecom: 'shipped_from_warehouse',
  delivery: 'delivered_by_store',
  take_away: 'collect_at_store',
  dine_in: 'take_home',
  membership_upgrade: 'electronic_purchase',
};

function openCart(ask: Ask): Cart {
  const { shop, channel } = ask;
  const now = shop.clock.now();
  const cart: Cart = {
    id: randomUUID(),
    referenceNumber: `C${shop.nextId('cart')}`,
    channel,
    userId: ask.customer?.id ?? null,
    state: 'open',
    createdAt: now,
    updatedAt: now,
    version: 1,
    shipment: { id: shop.nextId('cartShipment'), deliveryType: firstDeliveryType[channel] as string },
    meta: {},
  };
  shop.carts.push(cart);
  return cart;
}

function cartOf(ask: Ask): Cart {
  const cart = found(ask.shop.carts.find(({ id }) => id === ask.path.id));
  if (cart.userId !== null && cart.userId !== ask.customer?.id) throw new Refusal(404);
  if (cart.state === 'closed') throw new Refusal(21015);
  return cart;
}

export const cartRoutes: Routes = {
  'POST carts': (ask) => ({ cart: cartView(openCart(ask), ask.shop) }),
  'GET carts/:id': (ask) => ({ cart: cartView(cartOf(ask), ask.shop) }),
};
