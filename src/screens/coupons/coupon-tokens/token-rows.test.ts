import { getInitialSort } from '@/components/coupons/coupon-sorting';
import type { CouponToken } from '@/core/records';
import { getSortByList } from '@/helpers/sorting';
import { hasUsableToken, toSections, toTokenRows } from './token-rows';

beforeAll(() => void jest.useFakeTimers({ now: new Date(2026, 5, 10) }));
afterAll(() => void jest.useRealTimers());

const tokens: CouponToken[] = [
  { id: 1, computedGracePeriodExpiresAt: '2026-08-15', coupon: { id: 1, couponGroup: { name: 'Shop' } } },
  { id: 2, computedExpiresAt: '2026-06-20' },
  { id: 3, expiresAt: '2026-08-10' },
  { id: 4 },
  { id: 5, expiresAt: '2027-06-20' },
];

const describeSections = (sortByValue: string, isGrouped: boolean, items = tokens, columns = 1) =>
  toSections(toTokenRows(items, [], [{ id: 9 }]), { sortByValue, isGrouped }, columns).map(
    ({ title, data }) =>
      `${title}: ${data.map((row) =>
        [row]
          .flat()
          .map(({ id }) => id)
          .join('+'),
      )}`,
  );

test('lists tasks first and merges sections of the same month', () => {
  expect(describeSections('expires_at_desc', false)).toEqual([
    'Processing: 9',
    'Expires in August 2026: 1,3',
    'Expires Soon: 2',
    'Others: 4',
    'Expires in June 2027: 5',
  ]);
});

test('shows coupon groups as sections only if a coupon has one', () => {
  expect(describeSections('expires_at_asc', true)).toEqual(['Processing: 9', 'Shop: 1', 'Others: 2,3,4,5']);
  expect(describeSections('expires_at_asc', true, tokens.slice(1, 2))).toEqual([
    'Processing: 9',
    'Expires Soon: 2',
  ]);
});

test('lists the most recent coupons in one section without a title', () => {
  expect(describeSections('created_at_desc', false, tokens, 2)).toEqual(['Processing: 9', ': 1+2,3+4,5']);
});

test('lists stored tokens first and prefers them to fetched copies', () => {
  const rows = toTokenRows([{ id: 1 }, { id: 2, token: 'old' }], [{ id: 2, token: 'new' }]);
  expect(rows.map(({ id, token }) => [id, token])).toEqual([
    [2, 'new'],
    [1, undefined],
  ]);
});

test.each([
  ['offers a transferable token for an order', 'transferable', 1, [true, true]],
  ['hides the only token of a coupon while it is being sent', 'transfer_in_progress', 1, [false, false]],
  ['offers a coupon if another of its tokens is usable', 'transfer_in_progress', 2, [false, true]],
] as const)('%s', (_title, transferState, count, expected) => {
  const [row] = toTokenRows([{ id: 1, transferState, coupon: { id: 1, usableCouponTokenCount: count } }]);
  expect([false, true].map((standsForAll) => hasUsableToken(row!, standsForAll))).toEqual(expected);
});

test.each([
  ['prefers the configured sort order to the default one', 'a_b', { cD: { default: true } }, 'a_b'],
  ['accepts the key of the configured sort order', 'aB', { cD: { default: true } }, 'a_b'],
  [
    'uses the default sort order if the configured one is unknown',
    'unknown',
    { cD: { default: true } },
    'c_d',
  ],
  ['uses the fallback if nothing is configured', '', {}, 'e_f'],
  [
    'uses the first sort order if the configured one is disabled',
    'e_f',
    { eF: { enabled: false }, cD: { displaySequence: 1 } },
    'c_d',
  ],
])('%s', (_title, preferred, config, expected) => {
  expect(getInitialSort(getSortByList(['a_b', 'c_d', 'e_f'], config), preferred, 'e_f')).toBe(expected);
});
