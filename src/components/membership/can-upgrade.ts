import type { Sku } from '@/core/records';

/** Some sku leads from this rank to another, or extends it. */
export const canUpgradeFrom = (rankCode: string, skus: readonly Sku[]) =>
  skus.some(({ meta }) => {
    const { type, fromCustomerRankCodes, toCustomerRankCode } = meta?.membershipTierLogic ?? {};
    return toCustomerRankCode === rankCode ? type === 'extend' : fromCustomerRankCodes?.includes(rankCode);
  });
