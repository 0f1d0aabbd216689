import {
  convertToApiUsableFilters,
  getClearableChoices,
  type RefinedFilters,
  removeClearableFilters,
  toggleFilter,
} from './refined-filters';

const alba = { code: 'a', name: 'Alba' };
const bolt = { code: 'b', name: 'Bolt' };
const sortBy = [{ code: 'newest', name: 'Newest' }];

test.each<[RefinedFilters | null | undefined, object | undefined]>([
  [
    { brandCodes: [alba, bolt], sortBy },
    { brandCodes: ['a', 'b'], sortBy: 'newest' },
  ],
  [{ brandCodes: [] }, {}],
  [{ brandCodes: undefined }, {}],
  [{}, undefined],
  [null, undefined],
])('converts the filters %j to the query %j', (filters, query) => {
  expect(convertToApiUsableFilters(filters)).toEqual(query);
});

test('selects and deselects choices without changing the original filters', () => {
  const initialFilters: RefinedFilters = Object.freeze({ sortBy });
  const options = { allowsSeveralChoices: true };
  const filtersWithOneBrand = toggleFilter(initialFilters, 'brandCodes', alba, options);
  const filtersWithTwoBrands = toggleFilter(filtersWithOneBrand, 'brandCodes', bolt, options);
  expect(filtersWithTwoBrands.brandCodes).toEqual([bolt, alba]);
  expect(filtersWithOneBrand.brandCodes).toEqual([alba]);
  // Choices are compared by code, because the same brand is a different object after a reload.
  const remainingFilters = toggleFilter(filtersWithTwoBrands, 'brandCodes', { code: 'b' }, options);
  expect(remainingFilters).toEqual(filtersWithOneBrand);
  expect(toggleFilter(remainingFilters, 'brandCodes', alba, options)).toEqual({ sortBy });
});

test('replaces the selected choice if the filter allows only one choice', () => {
  const updatedFilters = toggleFilter({ categoryCode: [alba] }, 'categoryCode', bolt, {
    allowsSeveralChoices: false,
  });
  expect(updatedFilters).toEqual({ categoryCode: [bolt] });
});

test('keeps the sort order when all filters are cleared', () => {
  const filters = { sortBy, brandCodes: [bolt, alba], categoryCode: [alba] };
  expect(removeClearableFilters(filters)).toEqual({ sortBy });
  expect(getClearableChoices(filters)).toEqual([
    { type: 'brandCodes', choice: bolt },
    { type: 'brandCodes', choice: alba },
    { type: 'categoryCode', choice: alba },
  ]);
});
