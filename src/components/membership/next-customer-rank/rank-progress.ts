import type { LoyaltyInformation } from '@/core/records';
import { subtractAmounts } from '@/helpers/decimal';

/**
 * Returns the progress towards the next rank. Returns undefined if there is no next rank, or if the next rank
 * requires no points.
 */
export function getRankProgress(loyaltyInformation?: LoyaltyInformation | null) {
  const { name, points: total } = loyaltyInformation?.nextCustomerRank ?? {};
  if (!(Number(total) > 0)) return undefined;
  const missingPoints = loyaltyInformation?.nextCustomerRankPointsRequired ?? '0.0';
  return {
    name,
    missingPoints,
    totalPoints: total,
    earnedPoints: subtractAmounts(total, missingPoints),
    percentage: Math.trunc((1 - Number(missingPoints) / Number(total)) * 100),
  };
}
