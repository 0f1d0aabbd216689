import type { LoyaltyInformation } from '@/core/records';
import { subtractAmounts } from '@/helpers/decimal';

/**
 * Returns the progress towards the next rank, or undefined if there is no next rank or it needs no points.
 */
export function getRankProgress(information?: LoyaltyInformation | null) {
  const { name, points: total } = information?.nextCustomerRank ?? {};
  if (!(Number(total) > 0)) return undefined;
  const missingPoints = information?.nextCustomerRankPointsRequired ?? '0.0';
  return {
    name,
    missingPoints,
    total,
    reachedPoints: subtractAmounts(total, missingPoints),
    percentage: Math.trunc((1 - Number(missingPoints) / Number(total)) * 100),
  };
}
