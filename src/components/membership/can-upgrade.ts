import type { Sku } from '@/core/records';

/** Returns whether one of the SKUs upgrades this rank to another one, or extends it. */
export const canUpgradeFrom = (rankCode: string, skus: readonly Sku[]) =>
  skus.some(({ meta }) => {
    const { type, fromCustomerRankCodes, toCustomerRankCode } = meta?.membershipTierLogic ?? {};
    return toCustomerRankCode === rankCode ? type === 'extend' : fromCustomerRankCodes?.includes(rankCode);
  });
