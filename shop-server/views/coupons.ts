/*
 * Turns coupon, token, usage and transfer records into the objects that responses carry. The views
 * nest: a usage or a transfer looks up its token by id, the token view embeds the view of its
 * coupon, and the coupon view embeds its discount. The request goes down the whole chain, because
 * its shop supplies the clock and the tokens and its customer decides what counts as the reader's
 * own.
 */
import type { Coupon } from '../seed/coupons';
import { couponOf, isPromo, statusOf, usableTokens } from '../state/coupons';
import type { CouponToken, CouponTransfer, CouponUsage } from '../state/records';
import type { Shop } from '../state/shop';
import { picture } from '../wire/pictures';
import type { ShopRequest } from '../wire/shop-request';
import { buildText, defineText } from '../wire/text';

/**
 * Both the full coupon view and the reminder use this, so the discount has the same shape in both,
 * and it takes over the id of the coupon.
 */
const discountOf = ({ id, requiredManualTrigger }: Coupon) => ({
  id,
  description: defineText('Taken off at checkout.', '於結賬時扣減。'),
  requiredManualTrigger,
});

export function couponView(coupon: Coupon, { shop, customer }: ShopRequest) {
  const { clock } = shop;
  // The last day counts up to 23:59. The comparison below is strict, so a coupon stops being
  // redeemable as soon as the clock reaches this moment, even if it is still on offer.
  const endAt = clock.day(coupon.ends, '23:59');
  const { name, excerpt, group, onOffer, points, isTransferable, requireSecret, tokenDisplayMode } = coupon;
  return {
    id: coupon.id,
    name,
    excerpt,
    description: buildText((say) => `<p>${say(excerpt)}</p>`),
    terms: buildText(
      (say) =>
        `<ul><li>${say(defineText('One use for each coupon.', '每張優惠券只限使用一次。'))}</li><li>${say(defineText('Cannot be exchanged for cash.', '不可兌換現金。'))}</li></ul>`,
    ),
    images: [picture(coupon.picture)],
    startAt: clock.day(coupon.starts, '00:00'),
    endAt,
    redeemableAvailableForUserRedeem: onOffer && endAt > clock.now(),
    redeemableRequiredLoyaltyPoints: points,
    isTransferable,
    usableCouponTokenCount: customer ? usableTokens(shop, customer.id, coupon.id).length : 0,
    couponGroup: group && { name: group },
    requireSecret,
    couponUsageApiChannels: requireSecret ? ['mobile', 'pos'] : ['pos'],
    tokenDisplayMode,
    meta: { shareable: coupon.shareable, autoAssignItem: coupon.autoAssignItem },
    cartDiscount: discountOf(coupon),
  };
}

const statusLabels = {
  usable: defineText('Ready to use', '可使用'),
  non_started: defineText('Not yet', '尚未開始'),
  used: defineText('Used', '已使用'),
  expired: defineText('Expired', '已過期'),
};

/**
 * Looked up by transfer state, and only while the token is usable: a used or expired token offers
 * no action, whatever its transfer state.
 */
const actions = {
  transferable: ['transfer_out'],
  transfer_in_progress: ['transfer_undo'],
  completed: [],
};

/** What a till reads changes every minute; the part in front of "~" stays. */
const rotating = ({ clock }: Shop, { qrCodeValue }: CouponToken) => ({
  qrCodeValue: `${qrCodeValue}~${clock.now().getTime().toString(36)}`,
  expiresAt: clock.in(1),
});

export function couponTokenView(token: CouponToken, req: ShopRequest) {
  const { shop, customer } = req;
  const coupon = couponOf(token);
  const status = statusOf(shop, token);
  // Promo tokens are ruled out before userId is read, so they never count as own. Without a
  // signed-in customer the id is undefined and matches no owner. The transfer token and the alias
  // go out only when this is true.
  const isOwn = !isPromo(token) && token.userId === customer?.id;
  // An empty list on the coupon means no restriction, so the view names all five channels instead
  // of none.
  const channels = coupon.channels.length
    ? coupon.channels
    : ['ecom', 'delivery', 'take_away', 'dine_in', 'pos'];
  return {
    id: token.id,
    token: token.token,
    transferToken: isOwn ? token.transferToken : null,
    transferState: token.transferState,
    canActions: token.transferState && status === 'usable' ? actions[token.transferState] : [],
    status,
    statusLabel: statusLabels[status],
    state: status,
    isValid: status === 'usable',
    usageLeft: token.usageLeft,
    qrCodeValue: token.qrCodeValue,
    qrCodeData: rotating(shop, token),
    createdAt: token.createdAt,
    startAt: token.startAt,
    computedStartAt: token.startAt,
    expiresAt: token.expiresAt,
    computedExpiresAt: token.expiresAt,
    computedGracePeriodExpiresAt: token.graceUntil,
    sharedAt: token.sharedAt,
    userAlias: isOwn ? customer.alias : undefined,
    coupon: couponView(coupon, req),
    commerceChannels: channels.map((code) => ({ code })),
  };
}

/**
 * Gives undefined for an unknown id. Both callers then leave couponToken undefined and still
 * return the rest of the record.
 */
const tokenBy = ({ couponTokens }: Shop, tokenId: number) => couponTokens.find(({ id }) => id === tokenId);

export const usageView = ({ id, createdAt, couponTokenId, secret }: CouponUsage, req: ShopRequest) => {
  const token = tokenBy(req.shop, couponTokenId);
  return { id, createdAt, couponToken: token && couponTokenView(token, req), couponTokenSecret: secret };
};

/** The side that is named tells the direction: `userTo` on what came in, `userFrom` on what went out. */
export function transferView({ id, transferAt, couponTokenId, to }: CouponTransfer, req: ShopRequest) {
  const token = tokenBy(req.shop, couponTokenId);
  // Only the reader's own alias is known here, so the view names the reader's side and leaves out
  // the other one.
  const me = { alias: req.customer?.alias };
  return {
    id,
    transferAt,
    ...(to === req.customer?.id ? { userTo: me } : { userFrom: me }),
    couponToken: token && couponTokenView(token, req),
  };
}

export const reminderView = (coupon: Coupon) => ({
  cartDiscount: discountOf(coupon),
  coupons: [{ id: coupon.id }],
});
