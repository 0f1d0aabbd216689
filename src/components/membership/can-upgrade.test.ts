import type { TierLogic } from '@/core/records';
import { canUpgradeFrom } from './can-upgrade';

test.each<[string, TierLogic['type'], string, string, boolean]>([
  ['accepts an upgrade from the current rank', 'upgrade', 'silver', 'gold', true],
  ['accepts an extension of the current rank', 'extend', 'other', 'silver', true],
  ['rejects an upgrade to the current rank', 'upgrade', 'silver', 'silver', false],
  ['rejects an upgrade from another rank', 'upgrade', 'gold', 'black', false],
])('%s', (_title, type, from, toCustomerRankCode, expected) => {
  const membershipTierLogic = { type, fromCustomerRankCodes: [from], toCustomerRankCode };
  expect(canUpgradeFrom('silver', [{ id: 1, meta: { membershipTierLogic } }])).toBe(expected);
});
