import type { CustomerRank, Sku, TierLogic } from '@/core/records';
import { priceLineOf, purchaseDialogOf } from './offer-texts';
import { firstCardOf, getAvailableRanks, rankCardsOf } from './rank-cards';

const rank = (code: string, more: Partial<CustomerRank> = {}): CustomerRank => ({
  id: 1,
  code,
  name: code,
  ...more,
});

const sku = (id: number, type: TierLogic['type'], from: string, to: string, points?: number): Sku => ({
  id,
  sellPrice: points ? '0.0' : '80.0',
  meta: {
    membershipTierLogic: {
      type,
      fromCustomerRankCodes: [from],
      toCustomerRankCode: to,
      trigger: points ? { loyaltyPoints: points } : {},
      reward: { extendPeriod: '6M' },
    },
  },
});

const toSilver = sku(1, 'upgrade', 'free', 'silver');
const toGold = sku(2, 'upgrade', 'silver', 'gold');
const shortcut = sku(3, 'upgrade', 'free', 'gold');
const extensions = [sku(4, 'extend', 'silver', 'silver'), sku(5, 'extend', 'silver', 'silver', 2000)];

const cardsOf = (ranks: CustomerRank[], skus: Sku[], own: CustomerRank | null, isLoggedIn: boolean) =>
  rankCardsOf(ranks, skus, {
    currentCustomerRank: own,
    isLoggedIn,
    defaultRankCode: 'base',
    freeTierRankCode: 'free',
  });

test.each<[card: string, own: string, isLoggedIn: boolean, skus: Sku[], expected: string]>([
  ['silver', 'free', true, [toSilver], 'upgrade 1'],
  ['silver', 'free', false, [toSilver], 'choose 1'],
  ['gold', 'free', true, [toGold, shortcut], 'upgrade 3'],
  ['silver', 'silver', true, [toSilver, ...extensions], 'extend 4,5'],
  ['silver', 'silver', true, [toSilver], 'current 1'],
  ['gold', 'base', true, [toGold, shortcut], 'cannot_upgrade 2'],
  ['base', '', false, [sku(6, 'upgrade', 'none', 'base')], 'default 6'],
  ['silver', '', false, [toSilver], 'choose 1'],
  ['gold', '', false, [toGold], 'cannot_upgrade 2'],
  ['silver', 'silver', true, extensions, 'current '],
  ['base', 'silver', true, [], 'null '],
  ['base', '', false, [], 'default '],
  ['free', '', false, [], 'choose '],
  ['gold', '', false, [], 'null '],
])('case %#: the card of %s for the rank "%s", signed in: %s', (code, own, isLoggedIn, skus, expected) => {
  const [card] = cardsOf([rank(code), rank(own)], skus, own ? rank(own) : null, isLoggedIn);
  expect(`${card?.type} ${card?.payload?.map(({ id }) => id) ?? ''}`).toBe(expected);
});

test('an unlisted own rank joins by weight unless it is hidden, and the carousel starts on it', () => {
  const listed = [rank('odd'), rank('gold', { rankWeight: 30 }), rank('base', { rankWeight: 10 })];
  const cards = cardsOf(listed, [], rank('silver', { rankWeight: 20 }), true);
  expect(cards.map(({ code }) => code)).toEqual(['base', 'silver', 'gold', 'odd']);
  expect(firstCardOf(cards)).toBe(1);
  expect(cardsOf(listed, [], rank('staff', { rankDisplayMode: 'hidden' }), true)).toHaveLength(3);
});

test('a newcomer can register with the free rank and with what leads on from it', () => {
  const cards = cardsOf(
    ['free', 'silver', 'gold'].map((code) => rank(code)),
    [toSilver, toGold],
    null,
    false,
  );
  expect(getAvailableRanks(cards, 'free').map(({ code }) => code)).toEqual(['free', 'silver']);
});

test.each([
  ['10000.0', false, '<p>8,000 points</p>'],
  ['2000.0', false, '<p>0 points</p>'],
  ['300.0', true, 'not have enough points: 300 points'],
])('extending with %s points in hand', (points, disabled, text) => {
  const [card] = cardsOf([rank('silver')], [toSilver, ...extensions], rank('silver'), true);
  const onBuy = jest.fn();
  const { html, buttons } = purchaseDialogOf(card!, points, onBuy);
  expect(priceLineOf(card!)).toBe('$80.00/\u200b2,000pts');
  expect(html).toContain(text);
  expect(buttons).toMatchObject([
    { text: 'Pay $80.00 for 6 months' },
    { text: 'Use 2,000 points for 6 months', disabled },
  ]);
  buttons?.[1]?.onPress?.();
  expect(onBuy).toHaveBeenCalledWith(extensions[1]);
});
