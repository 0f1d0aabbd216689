import { getInitialSort } from '@/components/coupons/coupon-order';
import type { CouponToken } from '@/core/records';
import { getSortByList } from '@/helpers/sorting';
import { hasCouponAtHand, rowsOf, sectionsOf } from './token-rows';

beforeAll(() => void jest.useFakeTimers({ now: new Date(2026, 5, 10) }));
afterAll(() => void jest.useRealTimers());

const tokens: CouponToken[] = [
  { id: 1, computedGracePeriodExpiresAt: '2026-08-15', coupon: { id: 1, couponGroup: { name: 'Shop' } } },
  { id: 2, computedExpiresAt: '2026-06-20' },
  { id: 3, expiresAt: '2026-08-10' },
  { id: 4 },
  { id: 5, expiresAt: '2027-06-20' },
];

const outline = (sortByValue: string, byGroup: boolean, items = tokens, columns = 1) =>
  sectionsOf(rowsOf(items, [], [{ id: 9 }]), { sortByValue, byGroup }, columns).map(
    ({ title, data }) =>
      `${title}: ${data.map((row) =>
        [row]
          .flat()
          .map(({ id }) => id)
          .join('+'),
      )}`,
  );

test('tasks come first, and equal months are merged even when apart', () => {
  expect(outline('expires_at_desc', false)).toEqual([
    'Processing: 9',
    'Expires in August 2026: 1,3',
    'Expires Soon: 2',
    'Others: 4',
    'Expires in June 2027: 5',
  ]);
});

test('groups title the sections only while some coupon has one', () => {
  expect(outline('expires_at_asc', true)).toEqual(['Processing: 9', 'Shop: 1', 'Others: 2,3,4,5']);
  expect(outline('expires_at_asc', true, tokens.slice(1, 2))).toEqual(['Processing: 9', 'Expires Soon: 2']);
});

test('the most recent are one untitled section, in pairs with two columns', () => {
  expect(outline('created_at_desc', false, tokens, 2)).toEqual(['Processing: 9', ': 1+2,3+4,5']);
});

test('the store’s copy of a token comes first and wins', () => {
  const rows = rowsOf([{ id: 1 }, { id: 2, token: 'old' }], [{ id: 2, token: 'new' }]);
  expect(rows.map(({ id, token }) => [id, token])).toEqual([
    [2, 'new'],
    [1, undefined],
  ]);
});

test.each([
  ['transferable', 1, [true, true]],
  ['transfer_in_progress', 1, [false, false]],
  ['transfer_in_progress', 2, [false, true]],
] as const)('an order can use a token that is %s, one of %i', (transferState, count, expected) => {
  const [row] = rowsOf([{ id: 1, transferState, coupon: { id: 1, usableCouponTokenCount: count } }]);
  expect([false, true].map((standsForAll) => hasCouponAtHand(row!, standsForAll))).toEqual(expected);
});

test.each([
  ['a_b', { cD: { default: true } }, 'a_b'],
  ['aB', { cD: { default: true } }, 'a_b'],
  ['unknown', { cD: { default: true } }, 'c_d'],
  ['', {}, 'e_f'],
  ['e_f', { eF: { enabled: false }, cD: { displaySequence: 1 } }, 'c_d'],
])('the first sort with the theme’s "%s" and %j', (preferred, config, expected) => {
  expect(getInitialSort(getSortByList(['a_b', 'c_d', 'e_f'], config), preferred, 'e_f')).toBe(expected);
});
