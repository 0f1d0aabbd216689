import {
  createCouponTokenTransfer,
  createCouponUsages,
  fetchCouponToken,
  fetchCouponUsages,
} from '@/api/endpoints/coupons';
import type { RequestScope } from '@/api/scope';
import { useVerifiedWrite } from '@/components/coupons/use-verified-write';
import { isNotFound } from '@/core/api-error';
import type { CouponToken } from '@/core/records';
import type { ShownToken } from './token-rules';

/** The token as it is now, if it belongs to the customer. */
export const findOwnToken = ({ id = 0 }: ShownToken) =>
  fetchCouponToken({ id }).then(
    ({ couponToken }) => couponToken,
    (failure) => (isNotFound(failure) ? undefined : Promise.reject(failure)),
  );

/** The token's newest usage, if it is among the customer's recent ones. */
export async function findLastUsage({ id }: ShownToken, scope?: RequestScope) {
  const { couponUsages } = await fetchCouponUsages({ sortBy: 'created_at_desc' }, scope);
  return couponUsages.find(({ couponToken }) => couponToken?.id === id);
}

const STATE_AFTER = {
  transfer_out: 'transfer_in_progress',
  transfer_undo: 'transferable',
  complete_transfer: 'completed',
};

/** Returns the function that sends, withdraws or ends the gift of an owned token. */
export function useTokenTransfer() {
  const send = useVerifiedWrite<CouponToken>();
  return (token: ShownToken, actionType: keyof typeof STATE_AFTER) =>
    send(
      async () => (await createCouponTokenTransfer({ id: token.id ?? 0, actionType })).couponToken,
      async () => {
        const current = await findOwnToken(token);
        return current?.transferState === STATE_AFTER[actionType] ? current : undefined;
      },
    );
}

/** Returns the function that uses a token once and gives the secret for the till, if there is one. */
export function useTokenUsage() {
  const send = useVerifiedWrite<{ couponTokenSecret?: string | null }>();
  return (token: ShownToken) =>
    send(
      async () => (await createCouponUsages({ couponTokenQrCode: token.qrCodeValue })).couponUsage,
      async () => {
        const current = await findOwnToken(token);
        const wasUsed = current?.status === 'used' || Number(current?.usageLeft) < Number(token.usageLeft);
        return wasUsed ? ((await findLastUsage(token)) ?? {}) : undefined;
      },
    );
}
