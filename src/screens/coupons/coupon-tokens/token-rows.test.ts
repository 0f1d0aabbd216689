/*
 * Checks the pure helpers behind the coupon token list: building rows, splitting them into titled
 * sections, deciding which rows an order may use, and choosing the first sort order. The expected
 * titles depend on the frozen date and on the shared `tokens`, so a change to either one affects
 * several tests.
 */
import { getInitialSort } from '@/components/coupons/coupon-sorting';
import type { CouponToken } from '@/core/records';
import { getSortByList } from '@/helpers/sorting';
import { hasUsableToken, toTokenRows, toTokenSections } from './token-rows';

// `Date` counts months from 0, so 5 is June and the clock stands at 10 June 2026, ten days before
// token 2 expires. `void` drops the returned jest object, because a hook may return only a promise
// or nothing.
beforeAll(() => void jest.useFakeTimers({ now: new Date(2026, 5, 10) }));
afterAll(() => void jest.useRealTimers());

/**
 * Tokens 1 to 3 each set a different expiry field, token 4 sets none, and token 5 expires in the
 * same month as token 2 but a year later. Only token 1 belongs to a coupon group.
 */
const tokens: CouponToken[] = [
  { id: 1, computedGracePeriodExpiresAt: '2026-08-15', coupon: { id: 1, couponGroup: { name: 'Shop' } } },
  { id: 2, computedExpiresAt: '2026-06-20' },
  { id: 3, expiresAt: '2026-08-10' },
  { id: 4 },
  { id: 5, expiresAt: '2027-06-20' },
];

/**
 * A row is a single item with one column and an array with more, so `[row].flat()` handles both.
 * Ids in a row are joined with "+" and rows with ",": five tokens in two columns become
 * "1+2,3+4,5". Task 9 is added to every call.
 */
const formatSections = (sortByValue: string, isGrouped: boolean, items = tokens, columns = 1) =>
  toTokenSections(toTokenRows(items, [], [{ id: 9 }]), { sortByValue, isGrouped }, columns).map(
    ({ title, data }) =>
      `${title}: ${data.map((row) =>
        [row]
          .flat()
          .map(({ id }) => id)
          .join('+'),
      )}`,
  );

test('groups coupons by expiry month, and lists redemption tasks first', () => {
  // Sections keep the order in which their first row appears, so token 3 joins token 1 although
  // token 2 lies between them.
  expect(formatSections('expires_at_desc', false)).toEqual([
    'Processing: 9',
    'Expires in August 2026: 1,3',
    'Expires Soon: 2',
    'Others: 4',
    'Expires in June 2027: 5',
  ]);
});

test('uses coupon groups as sections only if at least one coupon belongs to a group', () => {
  expect(formatSections('expires_at_asc', true)).toEqual(['Processing: 9', 'Shop: 1', 'Others: 2,3,4,5']);
  // The slice leaves only token 2, which has no group, so the expiry titles return even though
  // grouping is on.
  expect(formatSections('expires_at_asc', true, tokens.slice(1, 2))).toEqual([
    'Processing: 9',
    'Expires Soon: 2',
  ]);
});

test('shows all coupons in one untitled section when they are sorted by creation date', () => {
  expect(formatSections('created_at_desc', false, tokens, 2)).toEqual(['Processing: 9', ': 1+2,3+4,5']);
});

test('lists locally added tokens first, without their fetched duplicates', () => {
  const rows = toTokenRows([{ id: 1 }, { id: 2, token: 'old' }], [{ id: 2, token: 'new' }]);
  expect(rows.map(({ id, token }) => [id, token])).toEqual([
    [2, 'new'],
    [1, undefined],
  ]);
});

test.each([
  ['offers a transferable coupon for an order', 'transferable', 1, [true, true]],
  [
    'hides a coupon while its only token is being sent to a friend',
    'transfer_in_progress',
    1,
    [false, false],
  ],
  [
    'still offers a coupon while one of its two tokens is being sent to a friend',
    'transfer_in_progress',
    2,
    [false, true],
  ],
] as const)('%s', (_title, transferState, count, expected) => {
  // Both modes are checked for each case. A pending token with a count of 1 fails `1 > 1`, while a
  // count of 2 passes, but only when the row stands for the whole coupon.
  const [row] = toTokenRows([{ id: 1, transferState, coupon: { id: 1, usableCouponTokenCount: count } }]);
  expect([false, true].map((isUniqueByCoupon) => hasUsableToken(row!, isUniqueByCoupon))).toEqual(expected);
});

test.each([
  ['uses the configured sort order instead of the default one', 'a_b', { cD: { default: true } }, 'a_b'],
  ['accepts a configured sort order in camel case', 'aB', { cD: { default: true } }, 'a_b'],
  [
    'uses the default sort order if the configured one is unknown',
    'unknown',
    { cD: { default: true } },
    'c_d',
  ],
  ['uses the fallback sort order if none is configured', '', {}, 'e_f'],
  [
    'uses the first enabled sort order if the configured one is disabled',
    'e_f',
    { eF: { enabled: false }, cD: { displaySequence: 1 } },
    'c_d',
  ],
])('%s', (_title, preferred, config, expected) => {
  // Config keys are in camel case and results in snake case, so `cD` configures "c_d". In the last
  // case "e_f" is both preferred and fallback, yet being disabled rules it out.
  expect(getInitialSort(getSortByList(['a_b', 'c_d', 'e_f'], config), preferred, 'e_f')).toBe(expected);
});
