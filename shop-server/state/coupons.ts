import { randomBytes, randomUUID } from 'node:crypto';
import { allCoupons, type Coupon } from '../seed/coupons';
import { ErrorResponse } from '../wire/errors';
import { type Benefit, mainLines } from './pricing';
import type { Cart, CouponToken, Customer, Order, RedeemTask } from './records';
import type { Shop } from './shop';

export const couponOf = ({ couponId }: Pick<CouponToken, 'couponId'>) =>
  allCoupons.find(({ id }) => id === couponId) as Coupon;

export const isPromo = ({ userId }: CouponToken) => userId === null;

/** Promo codes are printed in capitals and typed in small letters. */
export const findToken = ({ couponTokens }: Shop, text: unknown) =>
  couponTokens.find((one) => one.token === (isPromo(one) ? String(text).toUpperCase() : text));

const secretText = () => randomBytes(6).toString('hex').toUpperCase();

export function newToken(
  shop: Shop,
  coupon: Coupon,
  userId: number | null,
  given: Partial<CouponToken> = {},
) {
  const token: CouponToken = {
    id: shop.nextId('couponToken'),
    couponId: coupon.id,
    userId,
    token: `T${secretText()}`,
    qrCodeValue: `LV-${randomUUID()}`,
    transferToken: null,
    transferState: coupon.isTransferable ? 'transferable' : null,
    usageLeft: 1,
    createdAt: shop.clock.now(),
    startAt: shop.clock.day(coupon.starts, '00:00'),
    expiresAt: shop.clock.day(coupon.ends, '23:59'),
    graceUntil: shop.clock.day(coupon.ends, '23:59'),
    sharedAt: null,
    ...given,
  };
  shop.couponTokens.push(token);
  return token;
}

const taskSeconds = { pending: 3, running: 7 };

/** A task's state by the clock. It makes its token on time whether or not the application still polls it. */
export function advanceTask(shop: Shop, task: RedeemTask) {
  const passed = (shop.clock.now().getTime() - task.startedAt.getTime()) / 1000;
  if (passed < taskSeconds.pending) return 'pending';
  if (passed < taskSeconds.running) return 'running';
  if (task.broken) return 'error';
  if (!task.couponTokenIds.length) task.couponTokenIds.push(newToken(shop, couponOf(task), task.userId).id);
  return 'completed';
}

export function statusOf({ clock }: Shop, token: CouponToken) {
  const now = clock.now();
  if (token.usageLeft <= 0) return 'used';
  if (token.graceUntil < now) return 'expired';
  return token.startAt > now ? 'non_started' : 'usable';
}

export const usableTokens = (shop: Shop, userId: number, couponId?: number) =>
  shop.couponTokens.filter(
    (token) =>
      token.userId === userId &&
      (couponId === undefined || token.couponId === couponId) &&
      statusOf(shop, token) === 'usable',
  );

export const isValidInChannel = (coupon: Coupon, channel: string) =>
  coupon.channels.length
    ? coupon.channels.includes(channel)
    : channel !== 'membership_upgrade' || coupon.id > 100;

const refusals = { used: 20400, expired: 20401, non_started: 20402 };

/** The token or promo code that a customer may put on a cart. */
function applicableToken(shop: Shop, cart: Cart, customer: Customer | undefined, text: unknown) {
  const token = findToken(shop, text);
  const isTheirs = token && (isPromo(token) || token.userId === customer?.id);
  if (!isTheirs || token.transferState === 'transfer_in_progress') throw new ErrorResponse(20403);
  const status = statusOf(shop, token);
  if (status !== 'usable') throw new ErrorResponse(refusals[status]);
  if (!isValidInChannel(couponOf(token), cart.channel)) throw new ErrorResponse(20404);
  return token;
}

export const appliedTokens = (shop: Shop, cart: Pick<Cart, 'coupons'>) =>
  cart.coupons.flatMap((text) => shop.couponTokens.find(({ token }) => token === text) ?? []);

const limits = { promo: 1, own: 3 };

export function applyToken(shop: Shop, cart: Cart, customer: Customer | undefined, text: unknown) {
  const token = applicableToken(shop, cart, customer, text);
  const applied = appliedTokens(shop, cart);
  if (applied.includes(token)) return;
  const same = applied.filter((one) => isPromo(one) === isPromo(token)).length;
  if (same >= (isPromo(token) ? limits.promo : limits.own)) throw new ErrorResponse(20405);
  cart.coupons.push(token.token);
}

/** Whether a token still belongs to somebody who orders with the cart, and is not being given away. */
function isAtHand(shop: Shop, { id, userId }: Cart, token: CouponToken) {
  if (isPromo(token)) return true;
  const buyers = [userId, ...(shop.diners.get(id) ?? [])].filter((one) => one !== null);
  return (
    token.transferState !== 'transfer_in_progress' && (!buyers.length || buyers.includes(token.userId ?? 0))
  );
}

/** A token that the cart's own order has used still counts there, or its price would change while it waits. */
export const isInForce = (shop: Shop, cart: Cart, token: CouponToken) =>
  (statusOf(shop, token) === 'usable' && isAtHand(shop, cart, token)) ||
  !!shop.orders.find(({ id }) => id === cart.orderId)?.coupons.includes(token.token);

export const fitsLines = (shop: Shop, cart: Cart, { benefit: { products } }: Coupon) =>
  !products ||
  mainLines(cart.lines).some(({ skuId }) =>
    products.includes(shop.index.product.get(shop.index.sku.get(skuId)?.productId ?? 0)?.code ?? ''),
  );

/** What the applied coupons take off; one that wants a larger cart waits without effect. */
export const benefitsOf = (shop: Shop, cart: Cart, subtotal: number): Benefit[] =>
  appliedTokens(shop, cart)
    .filter((token) => isInForce(shop, cart, token) && couponOf(token).from <= subtotal)
    .map((token) => couponOf(token).benefit);

export function recordUsage(shop: Shop, token: CouponToken, userId: number, orderId: number | null = null) {
  if (!isPromo(token)) token.usageLeft -= 1;
  const usage = {
    id: shop.nextId('couponUsage'),
    userId,
    couponTokenId: token.id,
    createdAt: shop.clock.now(),
    secret: couponOf(token).requireSecret ? secretText() : null,
    orderId,
  };
  shop.couponUsages.unshift(usage);
  return usage;
}

export function spendCoupons(shop: Shop, order: Order, userId: number) {
  for (const token of appliedTokens(shop, order)) recordUsage(shop, token, userId, order.id);
}

/** A cancelled or declined order returns its coupons. */
export function returnCoupons(shop: Shop, order: Order) {
  for (const usage of shop.couponUsages.filter(({ orderId }) => orderId === order.id)) {
    const token = shop.couponTokens.find(({ id }) => id === usage.couponTokenId);
    if (token && !isPromo(token)) token.usageLeft += 1;
  }
  shop.couponUsages = shop.couponUsages.filter(({ orderId }) => orderId !== order.id);
}
