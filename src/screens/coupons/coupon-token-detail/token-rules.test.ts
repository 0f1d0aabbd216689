/*
 * Checks the pure display rules of the coupon token screen with tables of cases, plus the format
 * of the gift link. Each row names a situation, gives only the input that differs from a plain
 * valid token, and states the expected result as a short string or a list of booleans. The test
 * bodies fill in the defaults and reduce the returned area to that form, so a failure shows the
 * two results side by side.
 */
import type { Coupon } from '@/core/records';
import { couponTransferLink } from './coupon-links';
import {
  getGiftArea,
  getQrArea,
  markIncomingGift,
  type PartialToken,
  type QrAreaInput,
  shouldShowFooter,
} from './token-rules';

/**
 * Splits the token from its coupon so that a row can change one coupon field without restating the
 * rest. The remaining fields go to `getQrArea` as they are.
 */
type QrAreaCase = Partial<Omit<QrAreaInput, 'couponToken'>> & {
  token?: PartialToken;
  coupon?: Partial<Coupon>;
};

const voucherCoupon = { tokenDisplayMode: 'secret_after_usage' } as const;
/**
 * `getQrValue` prefers `qrCodeData` over `qrCodeValue`, so this token yields FRESH although the
 * default OWN is still present.
 */
const rotatingToken: PartialToken = { qrCodeData: { qrCodeValue: 'FRESH', expiresAt: 'noon' } };

// In the expected strings, OWN is the default token's code, `*` marks the star and "locked" is a
// mask that cannot be activated. SECRET appears without "until noon" even for the rotating token,
// because the expiry time is attached only if the displayed value equals the token's own code.
test.each<[string, QrAreaCase, string]>([
  ["shows the token's code by default", {}, 'OWN'],
  ['shows a rotating code with its expiry time', { token: rotatingToken }, 'FRESH until noon'],
  [
    'adds a star if the customer can use the token without staff',
    { coupon: { couponUsageApiChannels: ['mobile'] } },
    'OWN*',
  ],
  ['hides the code of an invalid token', { token: { isValid: false } }, 'none'],
  ['hides the code if a redeem task has returned no token', { token: { qrCodeValue: undefined } }, 'none'],
  ['hides the code if the display mode is "no_show"', { coupon: { tokenDisplayMode: 'no_show' } }, 'none'],
  [
    'hides the code of a gift that has not been accepted',
    { token: { transferState: 'transfer_in' } },
    'none',
  ],
  ['hides the code if the cart belongs to another diner', { isOtherDiner: true }, 'none'],
  ['hides the code in the coupon picker', { mode: 'use' }, 'none'],
  [
    'shows the code in the coupon picker if the customer has to apply the discount manually',
    { mode: 'use', coupon: { cartDiscount: { id: 1, requiredManualTrigger: true } } },
    'OWN',
  ],
  ['masks the code until the token is used', { coupon: { tokenDisplayMode: 'token_after_usage' } }, 'mask'],
  [
    'masks the code until the customer decides to keep the token',
    { coupon: { tokenDisplayMode: 'token_after_transfer_completed' } },
    'mask',
  ],
  [
    'disables the activation while a gift is pending',
    { coupon: voucherCoupon, token: { transferState: 'transfer_in_progress' } },
    'locked',
  ],
  [
    'shows the code of an accepted gift',
    { coupon: voucherCoupon, token: { transferState: 'completed' } },
    'OWN',
  ],
  [
    'keeps the code masked while an activation is unfinished',
    { coupon: voucherCoupon, token: { transferState: 'completed' }, activation: 'pending' },
    'mask',
  ],
  [
    "falls back to the token's code if an activated voucher has no redemption code",
    { coupon: voucherCoupon, activation: 'done' },
    'OWN',
  ],
  [
    'shows the redemption code even if the token is no longer valid',
    { coupon: voucherCoupon, token: { ...rotatingToken, isValid: false }, secret: 'SECRET' },
    'SECRET',
  ],
  ['hides the code of a used token by default', { mode: 'usage', secret: 'SECRET' }, 'none'],
  [
    'shows the redemption code of a used voucher',
    { mode: 'usage', coupon: voucherCoupon, token: rotatingToken, secret: 'SECRET' },
    'SECRET',
  ],
  [
    'shows nothing for an expired voucher without a redemption code',
    { mode: 'usage', coupon: voucherCoupon },
    'none',
  ],
  [
    'omits the star for a used token',
    { mode: 'usage', coupon: { tokenDisplayMode: 'token_after_usage', couponUsageApiChannels: ['mobile'] } },
    'OWN',
  ],
])('%s', (_title, { token, coupon, ...input }, expected) => {
  // `token` is spread last so that a row can override a default even with `undefined`: `{
  // qrCodeValue: undefined }` replaces OWN and leaves no code to show.
  const couponToken = { isValid: true, qrCodeValue: 'OWN', coupon: { id: 1, ...coupon }, ...token };
  const area = getQrArea({ couponToken, activation: 'none', isOtherDiner: false, ...input });
  // Builds the description in a fixed order: value, star, expiry. FRESH with an expiry of noon and
  // no star becomes "FRESH until noon".
  const description =
    area.kind === 'code'
      ? `${area.value}${area.hasStar ? '*' : ''}${area.expiresAt ? ` until ${area.expiresAt}` : ''}`
      : area.kind === 'mask' && !area.canActivate
        ? 'locked'
        : area.kind;
  expect(description).toBe(expected);
});

const transferableToken: PartialToken = { transferState: 'transferable', canActions: ['transfer_out'] };
/**
 * `satisfies` checks the object but keeps `id` a required number. Annotating it as `PartialToken`
 * would make `id` optional.
 */
const pendingGift = {
  id: 1,
  transferState: 'transfer_in_progress',
  canActions: ['transfer_undo'],
} satisfies PartialToken;

// `markIncomingGift` tests whether the `userAlias` key exists, not its value, so `userAlias: null`
// still identifies the owner and the state stays `transfer_in_progress`. Without the key, the
// token becomes `transfer_in`, and it can be accepted only if the gift was still in progress. A
// withdrawn gift is `transferable` again, gets an empty `canActions` and ends up as "unavailable".
test.each<[string, PartialToken, string | undefined, string]>([
  [
    'lets customers send a transferable coupon as a gift, but not share it by public link',
    transferableToken,
    undefined,
    'transferable',
  ],
  ['offers a public link for a token that cannot be transferred', {}, undefined, 'share'],
  ['offers neither a gift nor a link in the coupon picker', transferableToken, 'use', 'none'],
  ['offers neither a gift nor a link for a used token', {}, 'usage', 'none'],
  [
    'shows a gift as pending if the sender opens its link',
    markIncomingGift({ ...pendingGift, userAlias: null }),
    undefined,
    'transfer_in_progress',
  ],
  ['lets a friend accept the gift', markIncomingGift(pendingGift), undefined, 'transfer_in'],
  [
    'shows a withdrawn gift as unavailable',
    markIncomingGift({ ...transferableToken, id: 1 }),
    undefined,
    'unavailable',
  ],
])('%s', (_title, token, mode, expected) => {
  // Sharing is permitted in every row, so a "none" here results from the mode and not from
  // `isShareable`.
  const area = getGiftArea(token, mode, true);
  expect(area.kind === 'transfer' ? area.state : area.kind).toBe(expected);
});

test.each([
  ['shows the footer only in the coupon picker by default', 'auto', [false, true, false]],
  ['always shows the footer, except for used coupons', 'always', [true, true, false]],
  ['never shows the footer', 'never', [false, false, false]],
])('%s', (_title, display, expected) => {
  // The expected booleans follow this order of modes: the normal screen, the coupon picker, a used
  // coupon.
  expect([undefined, 'use', 'usage'].map((mode) => shouldShowFooter(mode, display))).toEqual(expected);
});

test('encodes the values in the gift link', () => {
  // An unescaped slash would split the token into two path segments, and an unescaped `&` would
  // start a new query parameter. The host is left open, but the anchors fix everything after it.
  expect(couponTransferLink({ token: 'a/b', transferToken: 'c+d&e', coupon: { id: 7 } })).toMatch(
    /^https?:\/\/[^/]+\/user\/coupons\/tokens\/a%2Fb\?transfer=c%2Bd%26e&couponId=7$/,
  );
});
