import { getTokenExpiry } from '@/components/coupons/coupon-dates';
import { hasTransferAction } from '@/components/coupons/coupon-token-item/describe-token';
import { dayjs } from '@/core/dates';
import type { CouponToken, Time } from '@/core/records';
import { serverNow } from '@/core/shop-clock';

/**
 * A coupon token that may be incomplete. Withdrawn gifts and pending redemptions contain little more than the
 * coupon.
 */
export type PartialToken = Partial<CouponToken>;

/** `pending`: the customer can no longer give the token away, but has not used it yet. */
export type Activation = 'none' | 'pending' | 'done';

const MASKED_MODES = ['token_after_usage', 'token_after_transfer_completed', 'secret_after_usage'];

export const isTransferable: (token: PartialToken) => boolean = hasTransferAction;

export const canSelfUse = ({ coupon }: PartialToken) =>
  coupon?.couponUsageApiChannels?.includes('mobile') ?? false;

export const getQrValue = (token: PartialToken) => token.qrCodeData?.qrCodeValue || token.qrCodeValue || '';

export const isExpired = (token: PartialToken) => dayjs(serverNow()).isAfter(getTokenExpiry(token) ?? null);

export const isNonStarted = ({ status, computedStartAt }: PartialToken) =>
  status === 'non_started' || dayjs(serverNow()).isBefore(computedStartAt ?? null);

/**
 * Marks the token as an incoming gift unless the customer owns it. The server sends `userAlias` only to the
 * token's owner.
 */
export const markIncomingGift = (token: CouponToken): PartialToken =>
  'userAlias' in token
    ? token
    : {
        ...token,
        transferState: 'transfer_in',
        canActions: token.transferState === 'transfer_in_progress' ? ['transfer_in'] : [],
      };

export interface QrAreaInput {
  couponToken: PartialToken;
  mode?: string;
  secret?: string | null;
  activation: Activation;
  /** Whether the cart belongs to another diner at the same table, which is possible with self checkout. */
  isOtherDiner: boolean;
}

export type QrArea =
  | { kind: 'none' }
  | { kind: 'mask'; canActivate: boolean }
  | {
      kind: 'code';
      value: string;
      hasStar: boolean;
      /** When a rotating code expires. Missing for permanent codes. */
      expiresAt?: Time | null;
    };

/** Returns what the QR code area shows: the code, a mask that hides it until activation, or nothing. */
export function getQrArea({ couponToken, mode, secret, activation, isOtherDiner }: QrAreaInput): QrArea {
  const { coupon, transferState, status, isValid } = couponToken;
  const displayMode = coupon?.tokenDisplayMode ?? 'token';
  const hasUsageSecret = displayMode === 'secret_after_usage' && Boolean(secret);
  const emptyArea = { kind: 'none' } as const;
  const createCodeArea = (value: string, hasStar = canSelfUse(couponToken)): QrArea => {
    const expiresAt = value === getQrValue(couponToken) ? couponToken.qrCodeData?.expiresAt : undefined;
    return value ? { kind: 'code', value, hasStar, expiresAt } : emptyArea;
  };

  if (mode === 'usage') {
    if (hasUsageSecret) return createCodeArea(secret ?? '');
    return displayMode === 'token_after_usage' ? createCodeArea(getQrValue(couponToken), false) : emptyArea;
  }
  if (mode === 'use' && !coupon?.cartDiscount?.requiredManualTrigger) return emptyArea;
  if (isOtherDiner || transferState === 'transfer_in' || displayMode === 'no_show') return emptyArea;
  if (!isValid && !hasUsageSecret) return emptyArea;

  const isUnlocked =
    Boolean(secret) ||
    activation === 'done' ||
    status === 'used' ||
    (transferState === 'completed' && activation !== 'pending');
  return MASKED_MODES.includes(displayMode) && !isUnlocked
    ? { kind: 'mask', canActivate: transferState !== 'transfer_in_progress' }
    : createCodeArea(secret || getQrValue(couponToken));
}

export type GiftArea = { kind: 'none' } | { kind: 'share' } | { kind: 'transfer'; state: string };

/** Returns how the customer can pass the coupon on: as a gift, with a public link, or not at all. */
export function getGiftArea(
  couponToken: PartialToken,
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

/** `display` is a theme option: "always", "never" or "auto" (only in the checkout's coupon picker). */
export const shouldShowFooter = (mode: string | undefined, display: string) =>
  mode !== 'usage' && (display === 'always' || (display !== 'never' && mode === 'use'));
