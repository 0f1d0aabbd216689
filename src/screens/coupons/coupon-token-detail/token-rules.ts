import { getTokenExpiry } from '@/components/coupons/coupon-dates';
import { hasTransferAction } from '@/components/coupons/coupon-token-item/describe-token';
import { dayjs } from '@/core/dates';
import type { CouponToken, Time } from '@/core/records';
import { serverNow } from '@/core/shop-clock';

/** A gift that is gone and a redemption under way have little more than their coupon. */
export type ShownToken = Partial<CouponToken>;

/** `pending`: the token can no longer be given away, but its usage has yet to be created. */
export type Activation = 'none' | 'pending' | 'done';

const MASKED_MODES = ['token_after_usage', 'token_after_transfer_completed', 'secret_after_usage'];

export const isTransferable: (token: ShownToken) => boolean = hasTransferAction;

export const canSelfUse = ({ coupon }: ShownToken) =>
  coupon?.couponUsageApiChannels?.includes('mobile') ?? false;

export const qrValueOf = (token: ShownToken) => token.qrCodeData?.qrCodeValue || token.qrCodeValue || '';

export const isExpired = (token: ShownToken) => dayjs(serverNow()).isAfter(getTokenExpiry(token) ?? null);

export const isNonStarted = ({ status, computedStartAt }: ShownToken) =>
  status === 'non_started' || dayjs(serverNow()).isBefore(computedStartAt ?? null);

/** The server names the owner only to the owner, so a token without `userAlias` is somebody else's gift. */
export const asSeenFromGiftLink = (token: CouponToken): ShownToken =>
  'userAlias' in token
    ? token
    : {
        ...token,
        transferState: 'transfer_in',
        canActions: token.transferState === 'transfer_in_progress' ? ['transfer_in'] : [],
      };

export interface QrAreaInput {
  couponToken: ShownToken;
  mode?: string;
  secret?: string | null;
  activation: Activation;
  /** At a table with self checkout, the cart belongs to another diner. */
  isOtherDiner: boolean;
}

export type QrArea =
  | { kind: 'none' }
  | { kind: 'mask'; canActivate: boolean }
  | {
      kind: 'code';
      value: string;
      hasStar: boolean;
      /** When the token's own code changes. The secret of a spent voucher has no end. */
      expiresAt?: Time | null;
    };

/** What stands where the till scans: a code, the mask that hides it until activation, or nothing. */
export function qrAreaOf({ couponToken, mode, secret, activation, isOtherDiner }: QrAreaInput): QrArea {
  const { coupon, transferState, status, isValid } = couponToken;
  const displayMode = coupon?.tokenDisplayMode ?? 'token';
  const hasUsageSecret = displayMode === 'secret_after_usage' && Boolean(secret);
  const none = { kind: 'none' } as const;
  const code = (value: string, hasStar = canSelfUse(couponToken)): QrArea => {
    const expiresAt = value === qrValueOf(couponToken) ? couponToken.qrCodeData?.expiresAt : undefined;
    return value ? { kind: 'code', value, hasStar, expiresAt } : none;
  };

  if (mode === 'usage') {
    if (hasUsageSecret) return code(secret ?? '');
    return displayMode === 'token_after_usage' ? code(qrValueOf(couponToken), false) : none;
  }
  if (mode === 'use' && !coupon?.cartDiscount?.requiredManualTrigger) return none;
  if (isOtherDiner || transferState === 'transfer_in' || displayMode === 'no_show') return none;
  if (!isValid && !hasUsageSecret) return none;

  const isUnlocked =
    Boolean(secret) ||
    activation === 'done' ||
    status === 'used' ||
    (transferState === 'completed' && activation !== 'pending');
  return MASKED_MODES.includes(displayMode) && !isUnlocked
    ? { kind: 'mask', canActivate: transferState !== 'transfer_in_progress' }
    : code(secret || qrValueOf(couponToken));
}

export type GiftArea = { kind: 'none' } | { kind: 'share' } | { kind: 'transfer'; state: string };

/** How the coupon can be passed on: as a gift, by a public link, or not at all. */
export function giftAreaOf(
  couponToken: ShownToken,
  mode: string | undefined,
  isShareable: boolean,
): GiftArea {
  const { transferState, canActions } = couponToken;
  if (mode === 'use' || mode === 'usage') return { kind: 'none' };
  if (transferState === 'transfer_in' && !canActions?.includes('transfer_in')) {
    return { kind: 'transfer', state: 'unavailable' };
  }
  if (!isTransferable(couponToken)) return { kind: isShareable ? 'share' : 'none' };
  return transferState === 'completed' ? { kind: 'none' } : { kind: 'transfer', state: transferState ?? '' };
}

/** `display` is the theme's choice: "always", "never", or by default only in the checkout's picker. */
export const isFooterShown = (mode: string | undefined, display: string) =>
  mode !== 'usage' && (display === 'always' || (display !== 'never' && mode === 'use'));
