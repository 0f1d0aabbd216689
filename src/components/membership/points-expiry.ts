import { dayjs } from '@/core/dates';
import type { LoyaltyPointTransaction } from '@/core/records';
import { serverNow } from '@/core/shop-clock';
import { formatDate } from '@/helpers/dates';
import { parseLoyaltyPoints } from '@/helpers/money';

export type PointsExpiryData = { expiryDate?: string; points?: string };

/**
 * Returns the number and the expiry date of the points that expire next. The transactions must be sorted by
 * expiry date, the earliest first.
 */
export function getPointsExpiryData([nextTransaction]: readonly LoyaltyPointTransaction[]):
  | PointsExpiryData
  | undefined {
  // Skip points that have already expired, because the stored transactions may be some days old.
  if (!nextTransaction?.expireAt || dayjs(nextTransaction.expireAt).isBefore(serverNow())) return undefined;
  const expiringPoints = Number(nextTransaction.unspentPoints)
    ? nextTransaction.unspentPoints
    : nextTransaction.points;
  return { expiryDate: formatDate(nextTransaction.expireAt), points: parseLoyaltyPoints(expiringPoints) };
}
