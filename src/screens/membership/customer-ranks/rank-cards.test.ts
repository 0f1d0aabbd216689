import type { CustomerRank, Sku, TierLogic } from '@/core/records';
import { createPurchaseDialog, formatPriceLine } from './offer-texts';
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
const extensions = [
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

test.each<[card: string, own: string, isLoggedIn: boolean, skus: Sku[], expected: string]>([
  ['silver', 'free', true, [silverUpgrade], 'upgrade 1'],
  ['silver', 'free', false, [silverUpgrade], 'choose 1'],
  ['gold', 'free', true, [goldUpgrade, freeToGoldUpgrade], 'upgrade 3'],
  ['silver', 'silver', true, [silverUpgrade, ...extensions], 'extend 4,5'],
  ['silver', 'silver', true, [silverUpgrade], 'current 1'],
  ['gold', 'base', true, [goldUpgrade, freeToGoldUpgrade], 'cannot_upgrade 2'],
  ['base', '', false, [createSku(6, 'upgrade', 'none', 'base')], 'default 6'],
  ['silver', '', false, [silverUpgrade], 'choose 1'],
  ['gold', '', false, [goldUpgrade], 'cannot_upgrade 2'],
  ['silver', 'silver', true, extensions, 'current '],
  ['base', 'silver', true, [], 'null '],
  ['base', '', false, [], 'default '],
  ['free', '', false, [], 'choose '],
  ['gold', '', false, [], 'null '],
])(
  'selects the offer of the %s card for a customer with rank "%s", signed in: %s (case %#)',
  (code, currentCode, isLoggedIn, skus, expected) => {
    const [card] = createCards(
      [createRank(code), createRank(currentCode)],
      skus,
      currentCode ? createRank(currentCode) : null,
      isLoggedIn,
    );
    expect(`${card?.type} ${card?.payload?.map(({ id }) => id) ?? ''}`).toBe(expected);
  },
);

test("adds the customer's rank by its weight if the server does not list it", () => {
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
  ['disables paying with points if there are too few', '300.0', true, 'not have enough points: 300 points'],
])('%s', (_title, points, disabled, text) => {
  const [card] = createCards(
    [createRank('silver')],
    [silverUpgrade, ...extensions],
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
  expect(onBuy).toHaveBeenCalledWith(extensions[1]);
});
