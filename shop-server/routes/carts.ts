import { applyActions } from '../state/cart-actions';
import { cartOf, mayUse, openCart } from '../state/carts';
import { cartView } from '../views/carts';
import type { Ask } from '../wire/ask';
import type { Routes } from '../wire/edge';
import { notFound } from '../wire/errors';

/** A new cart; one that is named gives its lines and is closed. */
function create(ask: Ask) {
  const { shop, channel, customer } = ask;
  const { mergingCartId } = ask.sent('cart');
  const merging = mergingCartId ? shop.carts.find(({ id }) => id === mergingCartId) : undefined;
  if (mergingCartId && !(merging?.state === 'open' && !merging.table && mayUse(merging, customer)))
    throw notFound();
  const cart = openCart(shop, channel, { userId: customer?.id ?? null });
  if (merging) {
    cart.lines = merging.lines;
    Object.assign(merging, { lines: [], state: 'closed' });
  }
  return cart;
}

export const cartRoutes: Routes = {
  'POST carts': (ask) => ({ cart: cartView(create(ask), ask) }),
  'GET carts/:id': (ask) => ({ cart: cartView(cartOf(ask), ask) }),
  'PUT carts/:id': (ask) => {
    const cart = cartOf(ask);
    const actions = ask.body?.data?.actions;
    applyActions(ask, cart, Array.isArray(actions) ? actions : []);
    return { cart: cartView(cart, ask) };
  },
};
