/*
 * Builds the JSON for coupons, coupon tokens, usages, transfers and reminders. The builders nest:
 * a usage or a transfer finds its token by id in the shop, toCouponTokenJson then looks up the
 * coupon behind that token, and toCouponJson fills in the coupon itself. The request is passed
 * down the whole chain because it carries both the shop, with its clock and tokens, and the
 * customer, who decides which owner-only fields are filled in.
 */
import type { Coupon } from '../seed/coupons';
import { getCoupon, getTokenStatus, getUsableTokens, isPromoCode } from '../state/coupons';
import type { CouponToken, CouponTransfer, CouponUsage } from '../state/records';
import type { Shop } from '../state/shop';
import { toPictureJson } from '../wire/pictures';
import type { ShopRequest } from '../wire/shop-request';
import { buildText, defineText } from '../wire/text';

const toDiscountJson = ({ id, requiredManualTrigger }: Coupon) => ({
  id,
  description: defineText('Taken off at checkout.', '於結賬時扣減。'),
  requiredManualTrigger,
});

/**
 * The start and end are worked out from day offsets on each call, so they move with the shop
 * clock, whereas a token carries its own startAt and expiresAt.
 */
export function toCouponJson(coupon: Coupon, { shop, customer }: ShopRequest) {
  const { clock } = shop;
  const endAt = clock.daysFromToday(coupon.endsInDays, '23:59');
  const {
    name,
    excerpt,
    group,
    isCollectable,
    priceInPoints,
    isTransferable,
    requireSecret,
    tokenDisplayMode,
  } = coupon;
  // Redeeming needs endAt to be later than now, so a collectable coupon stops being redeemable
  // once its end passes. A request without a customer has no id to count tokens by and reports 0.
  return {
    id: coupon.id,
    name,
    excerpt,
    description: buildText((translate) => `<p>${translate(excerpt)}</p>`),
    terms: buildText(
      (translate) =>
        `<ul><li>${translate(defineText('One use for each coupon.', '每張優惠券只限使用一次。'))}</li><li>${translate(defineText('Cannot be exchanged for cash.', '不可兌換現金。'))}</li></ul>`,
    ),
    images: [toPictureJson(coupon.picture)],
    startAt: clock.daysFromToday(coupon.startsInDays, '00:00'),
    endAt,
    redeemableAvailableForUserRedeem: isCollectable && endAt > clock.now(),
    redeemableRequiredLoyaltyPoints: priceInPoints,
    isTransferable,
    usableCouponTokenCount: customer ? getUsableTokens(shop, customer.id, coupon.id).length : 0,
    couponGroup: group && { name: group },
    requireSecret,
    couponUsageApiChannels: requireSecret ? ['mobile', 'pos'] : ['pos'],
    tokenDisplayMode,
    meta: { shareable: coupon.shareable, autoAssignItem: coupon.autoAssignItem },
    cartDiscount: toDiscountJson(coupon),
  };
}

const labelByStatus = {
  usable: defineText('Ready to use', '可使用'),
  non_started: defineText('Not yet', '尚未開始'),
  used: defineText('Used', '已使用'),
  expired: defineText('Expired', '已過期'),
};

/**
 * Looked up only for usable tokens. A transferable token that has expired therefore offers no
 * actions, while a usable one offers transfer_out.
 */
const actionsByTransferState = {
  transferable: ['transfer_out'],
  transfer_in_progress: ['transfer_undo'],
  completed: [],
};

/**
 * Creates a QR code that expires after a minute. The part before the "~" stays the same and identifies the
 * coupon.
 */
const createTemporaryQrCode = ({ clock }: Shop, { qrCodeValue }: CouponToken) => ({
  qrCodeValue: `${qrCodeValue}~${clock.now().getTime().toString(36)}`,
  expiresAt: clock.minutesFromNow(1),
});

export function toCouponTokenJson(token: CouponToken, req: ShopRequest) {
  const { shop, customer } = req;
  const coupon = getCoupon(token);
  const status = getTokenStatus(shop, token);
  // Promo codes are ruled out before the user ids are compared. The result guards transferToken
  // and userAlias, which are null and undefined for anyone but the owner.
  const isOwnedByCustomer = !isPromoCode(token) && token.userId === customer?.id;
  // An empty list means no restriction, so it expands to these five channels instead of being sent
  // as an empty list.
  const channels = coupon.channels.length
    ? coupon.channels
    : ['ecom', 'delivery', 'take_away', 'dine_in', 'pos'];
  return {
    id: token.id,
    token: token.token,
    transferToken: isOwnedByCustomer ? token.transferToken : null,
    transferState: token.transferState,
    canActions: token.transferState && status === 'usable' ? actionsByTransferState[token.transferState] : [],
    status,
    statusLabel: labelByStatus[status],
    state: status,
    isValid: status === 'usable',
    usageLeft: token.usageLeft,
    qrCodeValue: token.qrCodeValue,
    qrCodeData: createTemporaryQrCode(shop, token),
    createdAt: token.createdAt,
    startAt: token.startAt,
    computedStartAt: token.startAt,
    expiresAt: token.expiresAt,
    computedExpiresAt: token.expiresAt,
    computedGracePeriodExpiresAt: token.graceUntil,
    sharedAt: token.sharedAt,
    userAlias: isOwnedByCustomer ? customer.alias : undefined,
    coupon: toCouponJson(coupon, req),
    commerceChannels: channels.map((code) => ({ code })),
  };
}

const findTokenById = ({ couponTokens }: Shop, tokenId: number) =>
  couponTokens.find(({ id }) => id === tokenId);

export const toCouponUsageJson = (
  { id, createdAt, couponTokenId, secret }: CouponUsage,
  req: ShopRequest,
) => {
  // The lookup can find nothing. The usage is still returned then, with couponToken undefined.
  const token = findTokenById(req.shop, couponTokenId);
  return { id, createdAt, couponToken: token && toCouponTokenJson(token, req), couponTokenSecret: secret };
};

/**
 * Converts a coupon transfer. The app recognises the direction by the fields: `userTo` if the customer
 * received the coupon, or `userFrom` if the customer gave it away.
 */
export function toCouponTransferJson(
  { id, transferAt, couponTokenId, toUserId }: CouponTransfer,
  req: ShopRequest,
) {
  const token = findTokenById(req.shop, couponTokenId);
  const currentUser = { alias: req.customer?.alias };
  // Any transfer not addressed to this customer counts as given away, so callers must pass only
  // transfers in which the customer takes part.
  return {
    id,
    transferAt,
    ...(toUserId === req.customer?.id ? { userTo: currentUser } : { userFrom: currentUser }),
    couponToken: token && toCouponTokenJson(token, req),
  };
}

export const toCouponReminderJson = (coupon: Coupon) => ({
  cartDiscount: toDiscountJson(coupon),
  coupons: [{ id: coupon.id }],
});
