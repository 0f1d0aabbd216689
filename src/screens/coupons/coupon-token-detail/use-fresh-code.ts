import { useEffect, useRef, useState } from 'react';
import { fetchCouponToken } from '@/api/endpoints/coupons';
import { startPoll } from '@/api/poll';
import { useRequestScope } from '@/api/scope';
import { useIsForeground } from '@/components/hooks/use-foreground';
import { dayjs } from '@/core/dates';
import { useIsFocused } from '@/core/navigator';
import { serverNow } from '@/core/shop-clock';
import { isRecent } from '@/helpers/utils';
import type { ShownToken } from './token-rules';

const TICK = 1000;
/** The new code should arrive before the old one stops working. */
const LEAD = 3000;
/** Limits the requests when they fail. */
const MIN_PAUSE = 10_000;

interface FreshCodeOptions {
  isShown: boolean;
  /** Whether the customer has used the coupon up in the app. The till still has to scan its code then. */
  isUsedInApp: boolean;
  /** Loads the coupon again. */
  reload: () => Promise<unknown>;
}

/**
 * Renews the rotating code while it is visible, since the wait at a till often outlasts it. Loads the coupon again once
 * the till has scanned the code.
 */
export function useFreshCode(
  couponToken: ShownToken,
  { isShown, isUsedInApp, reload }: FreshCodeOptions,
): ShownToken {
  const [renewed, setRenewed] = useState<{ of: ShownToken['qrCodeData']; code: ShownToken['qrCodeData'] }>();
  const { id, qrCodeData: given } = couponToken;
  // The reply of a later action brings a code of its own.
  const qrCodeData = renewed && renewed.of === given ? renewed.code : given;
  const ownerScope = useRequestScope();
  const isFocused = useIsFocused();
  const isForeground = useIsForeground();
  const lastTry = useRef(0);
  const onScanned = useRef<() => Promise<unknown>>(undefined);
  onScanned.current = isUsedInApp || couponToken.status === 'used' ? undefined : reload;
  const expiresAt = isShown && isFocused && isForeground ? qrCodeData?.expiresAt : undefined;

  useEffect(() => {
    if (!id || !expiresAt) return;
    return startPoll({
      ownerScope,
      interval: TICK,
      async check(scope) {
        if (dayjs(expiresAt).diff(serverNow()) > LEAD || isRecent(lastTry.current, MIN_PAUSE))
          return undefined;
        lastTry.current = Date.now();
        const { qrCodeData: fresh, status } = (await fetchCouponToken({ id }, scope)).couponToken;
        if (status === 'used' && onScanned.current) {
          await onScanned.current();
          return undefined;
        }
        return fresh?.expiresAt && fresh.expiresAt !== expiresAt ? fresh : undefined;
      },
      onResult: (code) => setRenewed({ of: given, code }),
    });
  }, [id, expiresAt, ownerScope, given]);
  return { ...couponToken, qrCodeData };
}
