import type { Coupon } from '@/core/records';
import { couponTransferLink } from './coupon-links';
import {
  asSeenFromGiftLink,
  giftAreaOf,
  isFooterShown,
  type QrAreaInput,
  qrAreaOf,
  type ShownToken,
} from './token-rules';

type Case = Partial<Omit<QrAreaInput, 'couponToken'>> & { token?: ShownToken; coupon?: Partial<Coupon> };

const secretMode = { tokenDisplayMode: 'secret_after_usage' } as const;
const rotating: ShownToken = { qrCodeData: { qrCodeValue: 'FRESH', expiresAt: 'noon' } };

test.each<[string, Case, string]>([
  ['a plain token', {}, 'OWN'],
  ['a rotating code wins, and ends', { token: rotating }, 'FRESH until noon'],
  ['a token for self use', { coupon: { couponUsageApiChannels: ['mobile'] } }, 'OWN*'],
  ['an invalid token', { token: { isValid: false } }, 'none'],
  ['a task that gave no token', { token: { qrCodeValue: undefined } }, 'none'],
  ['a code that is never shown', { coupon: { tokenDisplayMode: 'no_show' } }, 'none'],
  ['an incoming gift', { token: { transferState: 'transfer_in' } }, 'none'],
  ['another diner’s cart', { isOtherDiner: true }, 'none'],
  ['the picker', { mode: 'use' }, 'none'],
  [
    'the picker with a manual trigger',
    { mode: 'use', coupon: { cartDiscount: { id: 1, requiredManualTrigger: true } } },
    'OWN',
  ],
  ['masked until usage', { coupon: { tokenDisplayMode: 'token_after_usage' } }, 'mask'],
  ['masked until kept', { coupon: { tokenDisplayMode: 'token_after_transfer_completed' } }, 'mask'],
  [
    'masked with an open gift',
    { coupon: secretMode, token: { transferState: 'transfer_in_progress' } },
    'locked',
  ],
  ['a received gift has no mask', { coupon: secretMode, token: { transferState: 'completed' } }, 'OWN'],
  [
    'kept but not yet used',
    { coupon: secretMode, token: { transferState: 'completed' }, activation: 'pending' },
    'mask',
  ],
  ['activated without a usage', { coupon: secretMode, activation: 'done' }, 'OWN'],
  [
    'a secret outlives validity',
    { coupon: secretMode, token: { ...rotating, isValid: false }, secret: 'SECRET' },
    'SECRET',
  ],
  ['a used plain token', { mode: 'usage', secret: 'SECRET' }, 'none'],
  ['a used secret', { mode: 'usage', coupon: secretMode, token: rotating, secret: 'SECRET' }, 'SECRET'],
  ['an expired secret', { mode: 'usage', coupon: secretMode }, 'none'],
  [
    'a used token has no star',
    { mode: 'usage', coupon: { tokenDisplayMode: 'token_after_usage', couponUsageApiChannels: ['mobile'] } },
    'OWN',
  ],
])('the QR area: %s', (_, { token, coupon, ...input }, expected) => {
  const couponToken = { isValid: true, qrCodeValue: 'OWN', coupon: { id: 1, ...coupon }, ...token };
  const area = qrAreaOf({ couponToken, activation: 'none', isOtherDiner: false, ...input });
  const shown =
    area.kind === 'code'
      ? `${area.value}${area.hasStar ? '*' : ''}${area.expiresAt ? ` until ${area.expiresAt}` : ''}`
      : area.kind === 'mask' && !area.canActivate
        ? 'locked'
        : area.kind;
  expect(shown).toBe(expected);
});

const giftable: ShownToken = { transferState: 'transferable', canActions: ['transfer_out'] };
const open = {
  id: 1,
  transferState: 'transfer_in_progress',
  canActions: ['transfer_undo'],
} satisfies ShownToken;

test.each<[string, ShownToken, string | undefined, string]>([
  ['a giftable token is not shared', giftable, undefined, 'transferable'],
  ['any other is', {}, undefined, 'share'],
  ['nothing in the picker', giftable, 'use', 'none'],
  ['nothing in the history', {}, 'usage', 'none'],
  ['one’s own link', asSeenFromGiftLink({ ...open, userAlias: null }), undefined, 'transfer_in_progress'],
  ['a friend’s link', asSeenFromGiftLink(open), undefined, 'transfer_in'],
  ['a withdrawn gift', asSeenFromGiftLink({ ...giftable, id: 1 }), undefined, 'unavailable'],
])('passing a coupon on: %s', (_, token, mode, expected) => {
  const area = giftAreaOf(token, mode, true);
  expect(area.kind === 'transfer' ? area.state : area.kind).toBe(expected);
});

test.each([
  ['auto', [false, true, false]],
  ['always', [true, true, false]],
  ['never', [false, false, false]],
])('the footer with the display "%s"', (display, expected) => {
  expect([undefined, 'use', 'usage'].map((mode) => isFooterShown(mode, display))).toEqual(expected);
});

test('the gift link encodes its values', () => {
  expect(couponTransferLink({ token: 'a/b', transferToken: 'c+d&e', coupon: { id: 7 } })).toMatch(
    /^https?:\/\/[^/]+\/user\/coupons\/tokens\/a%2Fb\?transfer=c%2Bd%26e&couponId=7$/,
  );
});
