import type { Sku } from '@/core/records';

/** Returns whether any of the membership SKUs extends the given rank, or upgrades it to another rank. */
export const canUpgradeFrom = (rankCode: string, skus: readonly Sku[]) =>
  skus.some(({ meta }) => {
    const { type, fromCustomerRankCodes, toCustomerRankCode } = meta?.membershipTierLogic ?? {};
    return toCustomerRankCode === rankCode ? type === 'extend' : fromCustomerRankCodes?.includes(rankCode);
  });
