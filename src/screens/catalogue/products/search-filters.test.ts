/*
 * Checks the pure functions that turn a route's filters, the stored shop and department codes and
 * the customer's choices into search filters, default choices, a filter count and sort rows. The
 * tests share three fixtures and need no rendering or mocks. The table of cases runs one function
 * with small overrides on common defaults, so each row shows only what differs.
 */
import type { SortingEntry } from '@/helpers/sorting';
import {
  countFilters,
  getDefaultRefinedFilters,
  getInitialTab,
  getRouteFilters,
  getSearchFilters,
  toSortRows,
} from './search-filters';

/**
 * Has no `default` flag, so it is selected only when the current sort order is `newest`.
 */
const newestOption: SortingEntry = { name: { enHk: 'Newest' }, query: { sortBy: 'newest' } };
const bestOption: SortingEntry = { name: { default: 'Best' }, query: { sortBy: 'best' }, default: true };
const coatsCategory = { code: 'coats', name: 'Coats' };

test("prefers the route's shop and department over the stored ones", () => {
  const storedCodes = { shopCode: 'S', departmentCode: 'D' };
  const filters = {
    brandCode: 'X',
    sortBy: 'newest',
    refinedFilters: {},
    keywords: '',
    labelMasterCode: null,
  };
  // The `sortBy` in the result comes from the sort option's query, because the route's own
  // `sortBy` is dropped along with `refinedFilters`. The null `labelMasterCode` is dropped too,
  // but the empty `keywords` stay, since only null and undefined count as missing.
  expect(getRouteFilters(filters, storedCodes, newestOption)).toEqual({
    shopCode: 'S',
    departmentCode: 'D',
    sortBy: 'newest',
    brandCode: 'X',
    keywords: '',
  });
  expect(getRouteFilters({ shop: 'T', department: 'E' }, storedCodes)).toEqual({
    shopCode: 'T',
    departmentCode: 'E',
  });
  // An explicit `departmentCode` is spread last, so `F` beats both the route's `department` (`E`)
  // and the stored `D`.
  expect(getRouteFilters({ department: 'E', departmentCode: 'F' }, storedCodes).departmentCode).toBe('F');
});

test("preselects the default sort order and the route's filters", () => {
  expect(getDefaultRefinedFilters(undefined, newestOption)).toEqual({
    sortBy: [{ code: 'newest', name: 'Newest' }],
  });
  const refinedFilters = { brandCodes: [{ code: 'X' }], categoryCodeEq: [coatsCategory] };
  // `categoryCodeEq` is left out here because it becomes the initial tab instead. Without a sort
  // option there is no `sortBy` key either.
  expect(getDefaultRefinedFilters(refinedFilters)).toEqual({ brandCodes: [{ code: 'X' }] });
  expect(getInitialTab(refinedFilters)).toBe(coatsCategory);
});

/**
 * The route filters for each row that doesn't bring its own. `categoryCodeEq` is the entry that a
 * tab or a modal category has to displace.
 */
const baseFilters = { departmentCode: 'wear', sortBy: 'best', categoryCodeEq: 'clothing' };
test.each([
  ["returns the route's filters if the customer hasn't selected any filters", {}, baseFilters],
  [
    "replaces the route's category with the selected category tab",
    { tab: coatsCategory },
    { ...baseFilters, categoryCodeEq: 'coats' },
  ],
  [
    'keeps the category tab and the keywords when the sort order changes',
    { tab: coatsCategory, keywords: 'wool', refinedFilters: { sortBy: [{ code: 'newest' }] } },
    { ...baseFilters, sortBy: 'newest', categoryCodeEq: 'coats', keywords: 'wool' },
  ],
  [
    "replaces both the route's category and the category tab with a category from the filter modal",
    { tab: coatsCategory, refinedFilters: { categoryCode: [{ code: 'hats' }] } },
    { departmentCode: 'wear', sortBy: 'best', categoryCode: 'hats' },
  ],
  [
    "replaces the route's brand with the selected brands",
    { routeFilters: { brandCodeEq: 'X' }, refinedFilters: { brandCodes: [{ code: 'Y' }, { code: 'Z' }] } },
    { brandCodes: ['Y', 'Z'] },
  ],
  [
    "clears the route's keywords if the search field is empty",
    { routeFilters: { keywords: 'wool' }, keywords: '' },
    { keywords: '' },
  ],
])('%s', (_title, options, filters) => {
  // `options` is spread last, so a row's `routeFilters` replaces `baseFilters` as a whole. That is
  // why the brand and keywords rows expect no department or sort order.
  expect(getSearchFilters({ routeFilters: baseFilters, refinedFilters: {}, ...options })).toEqual(filters);
});

test('counts the selected filter types, including the category tab but not the sort order', () => {
  const sortBy = [{ code: 'newest' }];
  const brandCodes = [{ code: 'X' }, { code: 'Y' }];
  expect(countFilters({ sortBy })).toBe(0);
  expect(countFilters({ sortBy }, coatsCategory)).toBe(1);
  // Two brands count as one type and the modal category as another. The tab adds nothing, because
  // a modal category overrides it, so the total is 2 rather than 3.
  expect(countFilters({ sortBy, brandCodes, categoryCode: [coatsCategory] }, coatsCategory)).toBe(2);
});

test('selects the current sort order, or the default sort order if none is set', () => {
  // Leaving out `current` makes the `default` flag decide, which picks the second option.
  const getSelectedFlags = (current?: string) =>
    toSortRows([newestOption, bestOption], current).map(({ selected }) => selected);
  expect(getSelectedFlags('newest')).toEqual([true, false]);
  expect(getSelectedFlags()).toEqual([false, true]);
  // An entry without a name or query still gives a row with empty strings. With no current sort
  // order and no default among the options, no row is selected.
  expect(toSortRows([newestOption, {}])).toEqual([
    { label: 'Newest', value: 'newest', selected: false },
    { label: '', value: '', selected: false },
  ]);
});
