import { useEffect, useRef, useState } from 'react';
import { fetchCouponToken } from '@/api/endpoints/coupons';
import { startPoll } from '@/api/poll';
import { useRequestScope } from '@/api/scope';
import { useIsForeground } from '@/components/hooks/use-foreground';
import { isUnauthorized } from '@/core/api-error';
import { dayjs } from '@/core/dates';
import { useIsFocused } from '@/core/navigator';
import { serverNow } from '@/core/shop-clock';
import { isRecent } from '@/helpers/utils';
import { useLatest } from '@/platform/use-latest';
import { handleFailure } from '@/services/account/expired-session';
import type { PartialToken } from './token-rules';

const EXPIRY_CHECK_INTERVAL = 1000;
/** Milliseconds between the request for the next code and the expiry of the current code. */
const RENEWAL_LEAD_TIME = 3000;
/**
 * Minimum time between two requests for a new code, in milliseconds. Prevents a retry every second after a
 * failure.
 */
const MIN_REQUEST_INTERVAL = 10_000;

interface RotatingCodeOptions {
  isVisible: boolean;
  /**
   * Whether the customer has just used the coupon in the app. Its status may then be "used" before the till
   * has scanned the code.
   */
  isUsedInApp: boolean;
  /** Reloads the coupon after the till has scanned its code. */
  reload: () => Promise<unknown>;
}

/**
 * Renews the rotating code while it is visible, because the code may expire before the till scans it. Reloads
 * the coupon once the till has scanned the code.
 */
export function useRotatingCode(
  couponToken: PartialToken,
  { isVisible, isUsedInApp, reload }: RotatingCodeOptions,
): PartialToken {
  const [renewedCode, setRenewedCode] = useState<{
    replacedCode: PartialToken['qrCodeData'];
    code: PartialToken['qrCodeData'];
  }>();
  const { id, qrCodeData: tokenCode } = couponToken;
  // Ignore the renewed code once an action has returned the token with a newer code.
  const qrCodeData = renewedCode && renewedCode.replacedCode === tokenCode ? renewedCode.code : tokenCode;
  const ownerScope = useRequestScope();
  const isFocused = useIsFocused();
  const isForeground = useIsForeground();
  const lastRequestTimeRef = useRef(0);
  const onScannedRef = useLatest(isUsedInApp || couponToken.status === 'used' ? undefined : reload);
  const expiresAt = isVisible && isFocused && isForeground ? qrCodeData?.expiresAt : undefined;

  useEffect(() => {
    if (!id || !expiresAt) return;
    return startPoll({
      ownerScope,
      interval: EXPIRY_CHECK_INTERVAL,
      async check(scope) {
        if (
          dayjs(expiresAt).diff(serverNow()) > RENEWAL_LEAD_TIME ||
          isRecent(lastRequestTimeRef.current, MIN_REQUEST_INTERVAL)
        )
          return undefined;
        lastRequestTimeRef.current = Date.now();
        const { qrCodeData: newCode, status } = (await fetchCouponToken({ id }, scope)).couponToken;
        if (status === 'used' && onScannedRef.current) {
          await onScannedRef.current();
          return undefined;
        }
        return newCode?.expiresAt && newCode.expiresAt !== expiresAt ? newCode : undefined;
      },
      onResult: (code) => setRenewedCode({ replacedCode: tokenCode, code }),
      isFatal: isUnauthorized,
      onFailure: handleFailure,
    });
  }, [id, expiresAt, ownerScope, tokenCode]);
  return { ...couponToken, qrCodeData };
}
