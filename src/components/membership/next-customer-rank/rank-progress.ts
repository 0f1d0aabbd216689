import type { LoyaltyInformation } from '@/core/records';
import { subtractAmounts } from '@/helpers/decimal';

/** How far the customer is from the next rank; nothing at the top rank or for a rank that needs no points. */
export function getRankProgress(information?: LoyaltyInformation | null) {
  const { name, points: total } = information?.nextCustomerRank ?? {};
  if (!(Number(total) > 0)) return undefined;
  const required = information?.nextCustomerRankPointsRequired ?? '0.0';
  return {
    name,
    required,
    total,
    reached: subtractAmounts(total, required),
    percentage: Math.trunc((1 - Number(required) / Number(total)) * 100),
  };
}
