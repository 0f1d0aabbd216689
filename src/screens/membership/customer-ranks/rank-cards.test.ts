import type { CustomerRank, Sku, TierLogic } from '@/core/records';
import { createPurchaseDialog, formatPriceLine } from './offer-text';
import { createRankCards, getAvailableRanks, getInitialCardIndex } from './rank-cards';

const createRank = (code: string, overrides: Partial<CustomerRank> = {}): CustomerRank => ({
  id: 1,
  code,
  name: code,
  ...overrides,
});

const createSku = (
  id: number,
  type: TierLogic['type'],
  fromCode: string,
  toCode: string,
  points?: number,
): Sku => ({
  id,
  sellPrice: points ? '0.0' : '80.0',
  meta: {
    membershipTierLogic: {
      type,
      fromCustomerRankCodes: [fromCode],
      toCustomerRankCode: toCode,
      trigger: points ? { loyaltyPoints: points } : {},
      reward: { extendPeriod: '6M' },
    },
  },
});

const silverUpgrade = createSku(1, 'upgrade', 'free', 'silver');
const goldUpgrade = createSku(2, 'upgrade', 'silver', 'gold');
const freeToGoldUpgrade = createSku(3, 'upgrade', 'free', 'gold');
const extensionSkus = [
  createSku(4, 'extend', 'silver', 'silver'),
  createSku(5, 'extend', 'silver', 'silver', 2000),
];

const createCards = (
  ranks: CustomerRank[],
  skus: Sku[],
  currentRank: CustomerRank | null,
  isLoggedIn: boolean,
) =>
  createRankCards(ranks, skus, {
    currentCustomerRank: currentRank,
    isLoggedIn,
    defaultRankCode: 'base',
    freeTierRankCode: 'free',
  });

test.each<[title: string, card: string, current: string, isLoggedIn: boolean, skus: Sku[], offer: string]>([
  ["offers an upgrade from the member's rank", 'silver', 'free', true, [silverUpgrade], 'upgrade 1'],
  ['lets signed-out customers choose an upgrade', 'silver', 'free', false, [silverUpgrade], 'choose 1'],
  [
    "offers the upgrade from the member's current rank if several upgrades lead to the same rank",
    'gold',
    'free',
    true,
    [goldUpgrade, freeToGoldUpgrade],
    'upgrade 3',
  ],
  [
    'offers all extensions of the current rank',
    'silver',
    'silver',
    true,
    [silverUpgrade, ...extensionSkus],
    'extend 4,5',
  ],
  [
    "marks the member's rank as current if no extensions are available",
    'silver',
    'silver',
    true,
    [silverUpgrade],
    'current 1',
  ],
  [
    'disables an upgrade that is only available from another rank',
    'gold',
    'base',
    true,
    [goldUpgrade, freeToGoldUpgrade],
    'cannot_upgrade 2',
  ],
  [
    'marks the default rank for new customers',
    'base',
    '',
    false,
    [createSku(6, 'upgrade', 'none', 'base')],
    'default 6',
  ],
  [
    'lets new customers choose an upgrade from the free rank',
    'silver',
    '',
    false,
    [silverUpgrade],
    'choose 1',
  ],
  [
    'disables an upgrade for new customers if it is only available from a paid rank',
    'gold',
    '',
    false,
    [goldUpgrade],
    'cannot_upgrade 2',
  ],
  [
    'offers no extensions for a rank that has no upgrade SKU',
    'silver',
    'silver',
    true,
    extensionSkus,
    'current ',
  ],
  ['offers members no upgrade to a rank without SKUs', 'base', 'silver', true, [], 'null '],
  ['marks the default rank even if it has no SKUs', 'base', '', false, [], 'default '],
  ['lets new customers choose the free rank', 'free', '', false, [], 'choose '],
  ['does not offer a paid rank without SKUs to new customers', 'gold', '', false, [], 'null '],
])('%s', (_title, code, currentCode, isLoggedIn, skus, expected) => {
  const [card] = createCards(
    [createRank(code), createRank(currentCode)],
    skus,
    currentCode ? createRank(currentCode) : null,
    isLoggedIn,
  );
  expect(`${card?.type} ${card?.payload?.map(({ id }) => id) ?? ''}`).toBe(expected);
});

test("adds a card for the customer's rank, sorted by weight, if the server does not list the rank", () => {
  const listedRanks = [
    createRank('odd'),
    createRank('gold', { rankWeight: 30 }),
    createRank('base', { rankWeight: 10 }),
  ];
  const cards = createCards(listedRanks, [], createRank('silver', { rankWeight: 20 }), true);
  expect(cards.map(({ code }) => code)).toEqual(['base', 'silver', 'gold', 'odd']);
  expect(getInitialCardIndex(cards)).toBe(1);
  expect(createCards(listedRanks, [], createRank('staff', { rankDisplayMode: 'hidden' }), true)).toHaveLength(
    3,
  );
});

test('offers new customers the free rank and its direct upgrades', () => {
  const cards = createCards(
    ['free', 'silver', 'gold'].map((code) => createRank(code)),
    [silverUpgrade, goldUpgrade],
    null,
    false,
  );
  expect(getAvailableRanks(cards, 'free').map(({ code }) => code)).toEqual(['free', 'silver']);
});

test.each([
  ['shows how many points remain after an extension', '10000.0', false, '<p>8,000 points</p>'],
  ['allows an extension that uses up all points', '2000.0', false, '<p>0 points</p>'],
  [
    'disables paying with points if the customer has too few',
    '300.0',
    true,
    'not have enough points: 300 points',
  ],
])('%s', (_title, points, disabled, text) => {
  const [card] = createCards(
    [createRank('silver')],
    [silverUpgrade, ...extensionSkus],
    createRank('silver'),
    true,
  );
  const onBuy = jest.fn();
  const { html, buttons } = createPurchaseDialog(card!, points, onBuy);
  expect(formatPriceLine(card!)).toBe('$80.00/\u200b2,000pts');
  expect(html).toContain(text);
  expect(buttons).toMatchObject([
    { text: 'Pay $80.00 for 6 months' },
    { text: 'Use 2,000 points for 6 months', disabled },
  ]);
  buttons?.[1]?.onPress?.();
  expect(onBuy).toHaveBeenCalledWith(extensionSkus[1]);
});
