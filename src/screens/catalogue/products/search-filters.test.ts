import type { SortingEntry } from '@/helpers/sorting';
import {
  countFilters,
  defaultRefinedFiltersOf,
  givenTabOf,
  routeFiltersOf,
  searchFiltersOf,
  sortingRows,
} from './search-filters';

const newest: SortingEntry = { name: { enHk: 'Newest' }, query: { sortBy: 'newest' } };
const best: SortingEntry = { name: { default: 'Best' }, query: { sortBy: 'best' }, default: true };
const coats = { code: 'coats', name: 'Coats' };

test('the route overrides the stored shop, and its special filters are not sent', () => {
  const place = { shopCode: 'S', departmentCode: 'D' };
  const given = { brandCode: 'X', sortBy: 'newest', refinedFilters: {}, keywords: '', labelMasterCode: null };
  expect(routeFiltersOf(given, place, newest)).toEqual({
    shopCode: 'S',
    departmentCode: 'D',
    sortBy: 'newest',
    brandCode: 'X',
    keywords: '',
  });
  expect(routeFiltersOf({ shop: 'T', department: 'E' }, place)).toEqual({
    shopCode: 'T',
    departmentCode: 'E',
  });
  expect(routeFiltersOf({ department: 'E', departmentCode: 'F' }, place).departmentCode).toBe('F');
});

test('a list opens with its default sort order and the filters that the route gives', () => {
  expect(defaultRefinedFiltersOf(undefined, newest)).toEqual({
    sortBy: [{ code: 'newest', name: 'Newest' }],
  });
  const given = { brandCodes: [{ code: 'X' }], categoryCodeEq: [coats] };
  expect(defaultRefinedFiltersOf(given)).toEqual({ brandCodes: [{ code: 'X' }] });
  expect(givenTabOf(given)).toBe(coats);
});

const route = { departmentCode: 'wear', sortBy: 'best', categoryCodeEq: 'clothing' };
test.each([
  ['nothing chosen', {}, route],
  ['a tab', { tab: coats }, { ...route, categoryCodeEq: 'coats' }],
  [
    'another order keeps tab and keywords',
    { tab: coats, keywords: 'wool', refinedFilters: { sortBy: [{ code: 'newest' }] } },
    { ...route, sortBy: 'newest', categoryCodeEq: 'coats', keywords: 'wool' },
  ],
  [
    'a category among the filters replaces those of list and tab',
    { tab: coats, refinedFilters: { categoryCode: [{ code: 'hats' }] } },
    { departmentCode: 'wear', sortBy: 'best', categoryCode: 'hats' },
  ],
  [
    'brands replace the brand of the list',
    { routeFilters: { brandCodeEq: 'X' }, refinedFilters: { brandCodes: [{ code: 'Y' }, { code: 'Z' }] } },
    { brandCodes: ['Y', 'Z'] },
  ],
  ['an emptied field', { routeFilters: { keywords: 'wool' }, keywords: '' }, { keywords: '' }],
])('%s', (_, layers, filters) => {
  expect(searchFiltersOf({ routeFilters: route, refinedFilters: {}, ...layers })).toEqual(filters);
});

test('each refined type counts once, a tab too, the order never', () => {
  const sortBy = [{ code: 'newest' }];
  const brandCodes = [{ code: 'X' }, { code: 'Y' }];
  expect(countFilters({ sortBy })).toBe(0);
  expect(countFilters({ sortBy }, coats)).toBe(1);
  expect(countFilters({ sortBy, brandCodes, categoryCode: [coats] }, coats)).toBe(2);
});

test('the sort dialog marks the present order, at first the default one', () => {
  const marked = (current?: string) => sortingRows([newest, best], current).map(({ selected }) => selected);
  expect(marked('newest')).toEqual([true, false]);
  expect(marked()).toEqual([false, true]);
  expect(sortingRows([newest, {}])).toEqual([
    { label: 'Newest', value: 'newest', selected: false },
    { label: '', value: '', selected: false },
  ]);
});
