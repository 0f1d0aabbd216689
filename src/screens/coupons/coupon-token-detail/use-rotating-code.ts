import { useEffect, useRef, useState } from 'react';
import { fetchCouponToken } from '@/api/endpoints/coupons';
import { startPoll } from '@/api/poll';
import { useRequestScope } from '@/api/scope';
import { useIsForeground } from '@/components/hooks/use-foreground';
import { dayjs } from '@/core/dates';
import { useIsFocused } from '@/core/navigator';
import { serverNow } from '@/core/shop-clock';
import { isRecent } from '@/helpers/utils';
import type { PartialToken } from './token-rules';

const CHECK_INTERVAL = 1000;
/** Milliseconds before the expiry at which the next code is requested. */
const RENEWAL_LEAD_TIME = 3000;
/** Limits how often a failed request is retried. */
const MIN_REQUEST_INTERVAL = 10_000;

interface FreshCodeOptions {
  isVisible: boolean;
  /** Whether the customer has used the coupon up in the app. The till still has to scan its code then. */
  isUsedInApp: boolean;
  /** Loads the coupon again. */
  reload: () => Promise<unknown>;
}

/**
 * Renews the rotating code while it is visible, since the wait at a till often outlasts it. Loads the coupon again once
 * the till has scanned the code.
 */
export function useRotatingCode(
  couponToken: PartialToken,
  { isVisible, isUsedInApp, reload }: FreshCodeOptions,
): PartialToken {
  const [renewedCode, setRenewedCode] = useState<{
    replacedCode: PartialToken['qrCodeData'];
    code: PartialToken['qrCodeData'];
  }>();
  const { id, qrCodeData: tokenCode } = couponToken;
  // Ignore the renewed code once an action has returned the token with a newer one.
  const qrCodeData = renewedCode && renewedCode.replacedCode === tokenCode ? renewedCode.code : tokenCode;
  const ownerScope = useRequestScope();
  const isFocused = useIsFocused();
  const isForeground = useIsForeground();
  const lastAttemptRef = useRef(0);
  const onScanned = useRef<() => Promise<unknown>>(undefined);
  onScanned.current = isUsedInApp || couponToken.status === 'used' ? undefined : reload;
  const expiresAt = isVisible && isFocused && isForeground ? qrCodeData?.expiresAt : undefined;

  useEffect(() => {
    if (!id || !expiresAt) return;
    return startPoll({
      ownerScope,
      interval: CHECK_INTERVAL,
      async check(scope) {
        if (
          dayjs(expiresAt).diff(serverNow()) > RENEWAL_LEAD_TIME ||
          isRecent(lastAttemptRef.current, MIN_REQUEST_INTERVAL)
        )
          return undefined;
        lastAttemptRef.current = Date.now();
        const { qrCodeData: newCode, status } = (await fetchCouponToken({ id }, scope)).couponToken;
        if (status === 'used' && onScanned.current) {
          await onScanned.current();
          return undefined;
        }
        return newCode?.expiresAt && newCode.expiresAt !== expiresAt ? newCode : undefined;
      },
      onResult: (code) => setRenewedCode({ replacedCode: tokenCode, code }),
    });
  }, [id, expiresAt, ownerScope, tokenCode]);
  return { ...couponToken, qrCodeData };
}
