import {
  createCouponTokenTransfer,
  createCouponUsages,
  fetchCouponToken,
  fetchCouponUsages,
} from '@/api/endpoints/coupons';
import type { RequestScope } from '@/api/scope';
import { useVerifiedWrite } from '@/components/hooks/use-verified-write';
import { isNotFound } from '@/core/api-error';
import type { CouponToken } from '@/core/records';
import type { PartialToken } from './token-rules';

/** Fetches the token again. Returns `undefined` if it no longer belongs to the customer. */
export const findOwnToken = ({ id = 0 }: PartialToken) =>
  fetchCouponToken({ id }).then(
    ({ couponToken }) => couponToken,
    (failure) => (isNotFound(failure) ? undefined : Promise.reject(failure)),
  );

/** Finds the token's latest usage among the customer's recent usages. */
export async function findLastUsage({ id }: PartialToken, scope?: RequestScope) {
  const { couponUsages } = await fetchCouponUsages({ sortBy: 'created_at_desc' }, scope);
  return couponUsages.find(({ couponToken }) => couponToken?.id === id);
}

const STATE_AFTER_ACTION = {
  transfer_out: 'transfer_in_progress',
  transfer_undo: 'transferable',
  complete_transfer: 'completed',
};

/** Returns a function that sends a gift, withdraws a gift, or makes the token non-transferable. */
export function useTokenTransfer() {
  const sendTransfer = useVerifiedWrite<CouponToken>();
  return (token: PartialToken, actionType: keyof typeof STATE_AFTER_ACTION) =>
    sendTransfer(
      async () => (await createCouponTokenTransfer({ id: token.id ?? 0, actionType })).couponToken,
      async () => {
        const currentToken = await findOwnToken(token);
        return currentToken?.transferState === STATE_AFTER_ACTION[actionType] ? currentToken : undefined;
      },
    );
}

/** Returns a function that uses a token once. Its result contains the redemption code, if there is one. */
export function useTokenUsage() {
  const sendUsage = useVerifiedWrite<{ couponTokenSecret?: string | null }>();
  return (token: PartialToken) =>
    sendUsage(
      async () => (await createCouponUsages({ couponTokenQrCode: token.qrCodeValue })).couponUsage,
      async () => {
        const currentToken = await findOwnToken(token);
        const wasUsed =
          currentToken?.status === 'used' || Number(currentToken?.usageLeft) < Number(token.usageLeft);
        return wasUsed ? ((await findLastUsage(token)) ?? {}) : undefined;
      },
    );
}
