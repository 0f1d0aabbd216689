import type { TierLogic } from '@/core/records';
import { canUpgradeFrom } from './can-upgrade';

test.each<[TierLogic['type'], string, string, boolean]>([
  ['upgrade', 'silver', 'gold', true],
  ['extend', 'other', 'silver', true],
  ['upgrade', 'silver', 'silver', false],
  ['upgrade', 'gold', 'black', false],
])('returns whether a silver member can %s from %s to %s: %s', (type, from, toCustomerRankCode, expected) => {
  const membershipTierLogic = { type, fromCustomerRankCodes: [from], toCustomerRankCode };
  expect(canUpgradeFrom('silver', [{ id: 1, meta: { membershipTierLogic } }])).toBe(expected);
});
