import { randomBytes } from 'node:crypto';
import { allCoupons, type Coupon } from '../seed/coupons';
import { ErrorResponse } from '../wire/errors';
import { type Benefit, getMainLines } from './pricing';
import type { Cart, CouponToken, Customer, Order, RedeemTask } from './records';
import type { Shop } from './shop';

export const getCoupon = ({ couponId }: Pick<CouponToken, 'couponId'>) =>
  allCoupons.find(({ id }) => id === couponId) as Coupon;

export const isPromoCode = ({ userId }: CouponToken) => userId === null;

/**
 * Finds the coupon token or promo code with the given code. Only promo codes are matched case-insensitively.
 */
export const findCouponToken = ({ couponTokens }: Shop, code: unknown) =>
  couponTokens.find((item) => item.token === (isPromoCode(item) ? String(code).toUpperCase() : code));

const createRandomCode = () => randomBytes(6).toString('hex').toUpperCase();

export function createCouponToken(
  shop: Shop,
  coupon: Coupon,
  userId: number | null,
  overrides: Partial<CouponToken> = {},
) {
  const token: CouponToken = {
    id: shop.nextId('couponToken'),
    couponId: coupon.id,
    userId,
    token: `T${createRandomCode()}`,
    qrCodeValue: `LV-${createRandomCode()}`,
    transferToken: null,
    transferState: coupon.isTransferable ? 'transferable' : null,
    usageLeft: 1,
    createdAt: shop.clock.now(),
    startAt: shop.clock.daysFromToday(coupon.startsInDays, '00:00'),
    expiresAt: shop.clock.daysFromToday(coupon.endsInDays, '23:59'),
    graceUntil: shop.clock.daysFromToday(coupon.endsInDays, '23:59'),
    sharedAt: null,
    ...overrides,
  };
  shop.couponTokens.push(token);
  return token;
}

/** Seconds between the start of a redeem task and the end of each state. */
const taskStateEndSeconds = { pending: 3, running: 7 };

/**
 * Returns the redeem task's current state, based on the time since it started. Creates the coupon token once
 * the task is completed.
 */
export function updateRedeemTask(shop: Shop, task: RedeemTask) {
  const elapsedSeconds = (shop.clock.now().getTime() - task.startedAt.getTime()) / 1000;
  if (elapsedSeconds < taskStateEndSeconds.pending) return 'pending';
  if (elapsedSeconds < taskStateEndSeconds.running) return 'running';
  if (task.fails) return 'error';
  if (!task.couponTokenIds.length)
    task.couponTokenIds.push(createCouponToken(shop, getCoupon(task), task.userId).id);
  return 'completed';
}

export function getTokenStatus({ clock }: Shop, token: CouponToken) {
  const now = clock.now();
  if (token.usageLeft <= 0) return 'used';
  if (token.graceUntil < now) return 'expired';
  return token.startAt > now ? 'non_started' : 'usable';
}

export const getUsableTokens = (shop: Shop, userId: number, couponId?: number) =>
  shop.couponTokens.filter(
    (token) =>
      token.userId === userId &&
      (couponId === undefined || token.couponId === couponId) &&
      getTokenStatus(shop, token) === 'usable',
  );

/**
 * Whether the coupon is valid in the sales channel. Coupons that don't list their channels are valid
 * everywhere, except that the membership channel only accepts promo codes (IDs above 100).
 */
export const isValidInChannel = (coupon: Coupon, channel: string) =>
  coupon.channels.length
    ? coupon.channels.includes(channel)
    : channel !== 'membership_upgrade' || coupon.id > 100;

const errorCodeByTokenStatus = { used: 20400, expired: 20401, non_started: 20402 };

/**
 * Returns the coupon token or promo code, or throws an error response if the customer can't apply it to the
 * cart.
 */
function getApplicableToken(shop: Shop, cart: Cart, customer: Customer | undefined, code: unknown) {
  const token = findCouponToken(shop, code);
  const canUseToken = token && (isPromoCode(token) || token.userId === customer?.id);
  if (!canUseToken || token.transferState === 'transfer_in_progress') throw new ErrorResponse(20403);
  const status = getTokenStatus(shop, token);
  if (status !== 'usable') throw new ErrorResponse(errorCodeByTokenStatus[status]);
  if (!isValidInChannel(getCoupon(token), cart.channel)) throw new ErrorResponse(20404);
  return token;
}

export const getAppliedTokens = (shop: Shop, cart: Pick<Cart, 'coupons'>) =>
  cart.coupons.flatMap((code) => shop.couponTokens.find(({ token }) => token === code) ?? []);

const maxTokensPerCart = { promoCode: 1, coupon: 3 };

export function applyCouponToken(shop: Shop, cart: Cart, customer: Customer | undefined, code: unknown) {
  const token = getApplicableToken(shop, cart, customer, code);
  const appliedTokens = getAppliedTokens(shop, cart);
  if (appliedTokens.includes(token)) return;
  const sameKindCount = appliedTokens.filter((item) => isPromoCode(item) === isPromoCode(token)).length;
  if (sameKindCount >= (isPromoCode(token) ? maxTokensPerCart.promoCode : maxTokensPerCart.coupon))
    throw new ErrorResponse(20405);
  cart.coupons.push(token.token);
}

/**
 * Whether the cart accepts the coupon token. Promo codes are always accepted. Other tokens must not have a
 * pending transfer. If the cart has signed-in customers, the token must also belong to one of them.
 */
function isAvailableForCart(shop: Shop, { id, userId }: Cart, token: CouponToken) {
  if (isPromoCode(token)) return true;
  const buyerIds = [userId, ...(shop.diners.get(id) ?? [])].filter((buyerId) => buyerId !== null);
  return (
    token.transferState !== 'transfer_in_progress' &&
    (!buyerIds.length || buyerIds.includes(token.userId ?? 0))
  );
}

/**
 * Whether the coupon token affects the cart's price. This includes tokens that were used up by the cart's own
 * order. Otherwise, the cart's price would change while the order is unpaid.
 */
export const isTokenInEffect = (shop: Shop, cart: Cart, token: CouponToken) =>
  (getTokenStatus(shop, token) === 'usable' && isAvailableForCart(shop, cart, token)) ||
  !!shop.orders.find(({ id }) => id === cart.orderId)?.coupons.includes(token.token);

/** Whether the cart contains a product that the coupon applies to. */
export const hasEligibleProduct = (shop: Shop, cart: Cart, { benefit: { products } }: Coupon) =>
  !products ||
  getMainLines(cart.lines).some(({ skuId }) =>
    products.includes(shop.index.productById.get(shop.index.skuById.get(skuId)?.productId ?? 0)?.code ?? ''),
  );

/** Returns the benefits of all applied coupons that are in effect and whose minimum subtotal is reached. */
export const getBenefits = (shop: Shop, cart: Cart, subtotal: number): Benefit[] =>
  getAppliedTokens(shop, cart)
    .filter((token) => isTokenInEffect(shop, cart, token) && getCoupon(token).minimumSubtotal <= subtotal)
    .map((token) => getCoupon(token).benefit);

export function recordCouponUsage(
  shop: Shop,
  token: CouponToken,
  userId: number,
  orderId: number | null = null,
) {
  if (!isPromoCode(token)) token.usageLeft -= 1;
  const usage = {
    id: shop.nextId('couponUsage'),
    userId,
    couponTokenId: token.id,
    createdAt: shop.clock.now(),
    secret: getCoupon(token).requireSecret ? createRandomCode() : null,
    orderId,
  };
  shop.couponUsages.unshift(usage);
  return usage;
}

export function markCouponsAsUsed(shop: Shop, order: Order, userId: number) {
  for (const token of getAppliedTokens(shop, order)) recordCouponUsage(shop, token, userId, order.id);
}

/** Makes the coupons of a cancelled or declined order usable again. */
export function restoreCoupons(shop: Shop, order: Order) {
  for (const usage of shop.couponUsages.filter(({ orderId }) => orderId === order.id)) {
    const token = shop.couponTokens.find(({ id }) => id === usage.couponTokenId);
    if (token && !isPromoCode(token)) token.usageLeft += 1;
  }
  shop.couponUsages = shop.couponUsages.filter(({ orderId }) => orderId !== order.id);
}
