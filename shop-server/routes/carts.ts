/*
 * Creates, reads and changes carts, and suggests coupons for them. A new cart comes either from a
 * table link, in which case the customer joins that table, or from the customer's own request,
 * optionally taking over the lines of an older cart. Creating or reading a cart also registers the
 * requester as a diner before the response is built.
 */
import { toCartJson } from '../json/carts';
import { toCouponReminderJson } from '../json/coupons';
import { applyActions } from '../state/cart-actions';
import { addDiner, calculateCartPrices, canAccessCart, createCart, getCart } from '../state/carts';
import { getCoupon, getUsableTokens, hasEligibleProduct, isValidInChannel } from '../state/coupons';
import { createNotFoundError } from '../wire/errors';
import type { Routes } from '../wire/routing';
import type { ShopRequest } from '../wire/shop-request';
import { findTableLink, joinTable } from './tables';

/**
 * Creates a cart. If the request has a `mergingCartId`, moves the lines of the cart with this ID to the new
 * cart and closes the old cart.
 */
function createCustomerCart(req: ShopRequest) {
  const { shop, channel, customer } = req;
  const { mergingCartId } = req.getPayload('cart');
  const mergingCart = mergingCartId ? shop.carts.find(({ id }) => id === mergingCartId) : undefined;
  // This check comes before createCart, so a refused merge leaves no empty new cart behind. Table
  // carts cannot be merged.
  if (
    mergingCartId &&
    !(mergingCart?.state === 'open' && !mergingCart.table && canAccessCart(mergingCart, customer))
  )
    throw createNotFoundError();
  const cart = createCart(shop, channel, { userId: customer?.id ?? null });
  if (mergingCart) {
    // Hands over the line array itself. The old cart gets a fresh empty array, so the two carts
    // never share lines.
    cart.lines = mergingCart.lines;
    Object.assign(mergingCart, { lines: [], state: 'closed' });
  }
  return cart;
}

/** Returns the customer's coupons that could still be applied to the requested cart. */
function getCouponsToSuggest(req: ShopRequest) {
  const { shop, customer } = req;
  const cart = getCart(req);
  const { subtotal } = calculateCartPrices(shop, cart);
  // Guests have no coupon tokens, so their list of suggestions is empty.
  const usableTokens = customer ? getUsableTokens(shop, customer.id) : [];
  const applicableCoupons = usableTokens
    .filter(
      ({ token, transferState }) => !cart.coupons.includes(token) && transferState !== 'transfer_in_progress',
    )
    .map(getCoupon)
    .filter(
      (coupon) =>
        coupon.minimumSubtotal <= subtotal &&
        isValidInChannel(coupon, cart.channel) &&
        hasEligibleProduct(shop, cart, coupon),
    );
  // A customer can hold several tokens for one coupon. The set reduces them to one suggestion per
  // coupon object.
  return [...new Set(applicableCoupons)];
}

export const cartRoutes: Routes = {
  'POST carts': (req) => {
    // A table link takes precedence. The `mergingCartId` is read in the other branch, by
    // createCustomerCart.
    const tableLink = findTableLink(req.getPayload('cart'));
    const cart = tableLink ? joinTable(req, tableLink) : createCustomerCart(req);
    addDiner(req, cart);
    return { cart: toCartJson(cart, req) };
  },
  'GET carts/:id': (req) => {
    const cart = getCart(req);
    addDiner(req, cart);
    return { cart: toCartJson(cart, req) };
  },
  'PUT carts/:id': (req) => {
    const cart = getCart(req);
    const actions = req.body?.data?.actions;
    // Anything but an array counts as an empty list of actions.
    applyActions(req, cart, Array.isArray(actions) ? actions : []);
    return { cart: toCartJson(cart, req) };
  },
  'GET carts/:id/cart_discount_reminders': (req) => ({
    cartDiscountReminders: getCouponsToSuggest(req).map(toCouponReminderJson),
  }),
};
