import type { TierLogic } from '@/core/records';
import { canUpgradeFrom } from './can-upgrade';

test.each<[TierLogic['type'], string, string, boolean]>([
  ['upgrade', 'silver', 'gold', true],
  ['extend', 'other', 'silver', true],
  ['upgrade', 'silver', 'silver', false],
  ['upgrade', 'gold', 'black', false],
])('a silver member and a sku to %s from %s to %s', (type, from, toCustomerRankCode, expected) => {
  const membershipTierLogic = { type, fromCustomerRankCodes: [from], toCustomerRankCode };
  expect(canUpgradeFrom('silver', [{ id: 1, meta: { membershipTierLogic } }])).toBe(expected);
});
