import { applyActions } from '../state/cart-actions';
import { cartOf, mayUse, openCart, pricesOf, sitDown } from '../state/carts';
import { counts, couponOf, fitsLines, usableTokens } from '../state/coupons';
import { cartView } from '../views/carts';
import { reminderView } from '../views/coupons';
import type { Ask } from '../wire/ask';
import type { Routes } from '../wire/edge';
import { notFound } from '../wire/errors';
import { joinTable, tableLinkIn } from './tables';

/** Creates a cart; a cart named for merging gives up its lines and is closed. */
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

/** Discounts that one of the customer's coupons would give this cart, were it applied. */
function reminders(ask: Ask) {
  const { shop, customer } = ask;
  const cart = cartOf(ask);
  const { subtotal } = pricesOf(shop, cart);
  const tokens = customer ? usableTokens(shop, customer.id) : [];
  const fitting = tokens
    .filter(
      ({ token, transferState }) => !cart.coupons.includes(token) && transferState !== 'transfer_in_progress',
    )
    .map(couponOf)
    .filter(
      (coupon) => coupon.from <= subtotal && counts(coupon, cart.channel) && fitsLines(shop, cart, coupon),
    );
  return [...new Set(fitting)];
}

export const cartRoutes: Routes = {
  'POST carts': (ask) => {
    const link = tableLinkIn(ask.sent('cart'));
    const cart = link ? joinTable(ask, link) : create(ask);
    sitDown(ask, cart);
    return { cart: cartView(cart, ask) };
  },
  'GET carts/:id': (ask) => {
    const cart = cartOf(ask);
    sitDown(ask, cart);
    return { cart: cartView(cart, ask) };
  },
  'PUT carts/:id': (ask) => {
    const cart = cartOf(ask);
    const actions = ask.body?.data?.actions;
    applyActions(ask, cart, Array.isArray(actions) ? actions : []);
    return { cart: cartView(cart, ask) };
  },
  'GET carts/:id/cart_discount_reminders': (ask) => ({
    cartDiscountReminders: reminders(ask).map(reminderView),
  }),
};
