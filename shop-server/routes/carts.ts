import { applyActions } from '../state/cart-actions';
import { cartOf, createCart, mayUse, pricesOf, seatCustomer } from '../state/carts';
import { couponOf, fitsLines, isValidInChannel, usableTokens } from '../state/coupons';
import { cartView } from '../views/carts';
import { reminderView } from '../views/coupons';
import type { Routes } from '../wire/edge';
import { notFound } from '../wire/errors';
import type { ShopRequest } from '../wire/shop-request';
import { joinTable, tableLinkIn } from './tables';

/** Creates a cart; a cart named for merging gives up its lines and is closed. */
function create(req: ShopRequest) {
  const { shop, channel, customer } = req;
  const { mergingCartId } = req.getPayload('cart');
  const merging = mergingCartId ? shop.carts.find(({ id }) => id === mergingCartId) : undefined;
  if (mergingCartId && !(merging?.state === 'open' && !merging.table && mayUse(merging, customer)))
    throw notFound();
  const cart = createCart(shop, channel, { userId: customer?.id ?? null });
  if (merging) {
    cart.lines = merging.lines;
    Object.assign(merging, { lines: [], state: 'closed' });
  }
  return cart;
}

/** Discounts that one of the customer's coupons would give this cart, were it applied. */
function reminders(req: ShopRequest) {
  const { shop, customer } = req;
  const cart = cartOf(req);
  const { subtotal } = pricesOf(shop, cart);
  const tokens = customer ? usableTokens(shop, customer.id) : [];
  const fitting = tokens
    .filter(
      ({ token, transferState }) => !cart.coupons.includes(token) && transferState !== 'transfer_in_progress',
    )
    .map(couponOf)
    .filter(
      (coupon) =>
        coupon.from <= subtotal && isValidInChannel(coupon, cart.channel) && fitsLines(shop, cart, coupon),
    );
  return [...new Set(fitting)];
}

export const cartRoutes: Routes = {
  'POST carts': (req) => {
    const link = tableLinkIn(req.getPayload('cart'));
    const cart = link ? joinTable(req, link) : create(req);
    seatCustomer(req, cart);
    return { cart: cartView(cart, req) };
  },
  'GET carts/:id': (req) => {
    const cart = cartOf(req);
    seatCustomer(req, cart);
    return { cart: cartView(cart, req) };
  },
  'PUT carts/:id': (req) => {
    const cart = cartOf(req);
    const actions = req.body?.data?.actions;
    applyActions(req, cart, Array.isArray(actions) ? actions : []);
    return { cart: cartView(cart, req) };
  },
  'GET carts/:id/cart_discount_reminders': (req) => ({
    cartDiscountReminders: reminders(req).map(reminderView),
  }),
};
