import type { SortingEntry } from '@/helpers/sorting';
import {
  countFilters,
  getDefaultRefinedFilters,
  getInitialTab,
  getRouteFilters,
  getSearchFilters,
  toSortRows,
} from './search-filters';

const newest: SortingEntry = { name: { enHk: 'Newest' }, query: { sortBy: 'newest' } };
const best: SortingEntry = { name: { default: 'Best' }, query: { sortBy: 'best' }, default: true };
const coats = { code: 'coats', name: 'Coats' };

test('overrides the stored shop and department with those of the route', () => {
  const storedCodes = { shopCode: 'S', departmentCode: 'D' };
  const filters = {
    brandCode: 'X',
    sortBy: 'newest',
    refinedFilters: {},
    keywords: '',
    labelMasterCode: null,
  };
  expect(getRouteFilters(filters, storedCodes, newest)).toEqual({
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
  expect(getRouteFilters({ department: 'E', departmentCode: 'F' }, storedCodes).departmentCode).toBe('F');
});

test('starts with the default sort order and the filters of the route', () => {
  expect(getDefaultRefinedFilters(undefined, newest)).toEqual({
    sortBy: [{ code: 'newest', name: 'Newest' }],
  });
  const refinedFilters = { brandCodes: [{ code: 'X' }], categoryCodeEq: [coats] };
  expect(getDefaultRefinedFilters(refinedFilters)).toEqual({ brandCodes: [{ code: 'X' }] });
  expect(getInitialTab(refinedFilters)).toBe(coats);
});

const route = { departmentCode: 'wear', sortBy: 'best', categoryCodeEq: 'clothing' };
test.each([
  ['returns the filters of the route if nothing is selected', {}, route],
  [
    'replaces the category of the route with the selected tab',
    { tab: coats },
    { ...route, categoryCodeEq: 'coats' },
  ],
  [
    'keeps the tab and the keywords if the sort order changes',
    { tab: coats, keywords: 'wool', refinedFilters: { sortBy: [{ code: 'newest' }] } },
    { ...route, sortBy: 'newest', categoryCodeEq: 'coats', keywords: 'wool' },
  ],
  [
    'replaces the category of the route and the tab with a category from the filters',
    { tab: coats, refinedFilters: { categoryCode: [{ code: 'hats' }] } },
    { departmentCode: 'wear', sortBy: 'best', categoryCode: 'hats' },
  ],
  [
    'replaces the brand of the route with the selected brands',
    { routeFilters: { brandCodeEq: 'X' }, refinedFilters: { brandCodes: [{ code: 'Y' }, { code: 'Z' }] } },
    { brandCodes: ['Y', 'Z'] },
  ],
  [
    'overrides the keywords of the route if the search field is empty',
    { routeFilters: { keywords: 'wool' }, keywords: '' },
    { keywords: '' },
  ],
])('%s', (_, options, filters) => {
  expect(getSearchFilters({ routeFilters: route, refinedFilters: {}, ...options })).toEqual(filters);
});

test('counts each filter type once, including the tab but not the sort order', () => {
  const sortBy = [{ code: 'newest' }];
  const brandCodes = [{ code: 'X' }, { code: 'Y' }];
  expect(countFilters({ sortBy })).toBe(0);
  expect(countFilters({ sortBy }, coats)).toBe(1);
  expect(countFilters({ sortBy, brandCodes, categoryCode: [coats] }, coats)).toBe(2);
});

test('selects the current sort order, or the default one if there is none', () => {
  const getSelected = (current?: string) =>
    toSortRows([newest, best], current).map(({ selected }) => selected);
  expect(getSelected('newest')).toEqual([true, false]);
  expect(getSelected()).toEqual([false, true]);
  expect(toSortRows([newest, {}])).toEqual([
    { label: 'Newest', value: 'newest', selected: false },
    { label: '', value: '', selected: false },
  ]);
});
