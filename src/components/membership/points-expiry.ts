import { dayjs } from '@/core/dates';
import type { LoyaltyPointTransaction } from '@/core/records';
import { serverNow } from '@/core/shop-clock';
import { formatDate } from '@/helpers/dates';
import { parseLoyaltyPoints } from '@/helpers/money';

export type PointsExpiryData = { expiryDate?: string; points?: string };

/** The values of the expiry note, from transactions of which the next to expire comes first. */
export function getPointsExpiryData([next]: readonly LoyaltyPointTransaction[]):
  | PointsExpiryData
  | undefined {
  // What the store holds may be some days old.
  if (!next?.expireAt || dayjs(next.expireAt).isBefore(serverNow())) return undefined;
  const points = Number(next.unspentPoints) ? next.unspentPoints : next.points;
  return { expiryDate: formatDate(next.expireAt), points: parseLoyaltyPoints(points) };
}
