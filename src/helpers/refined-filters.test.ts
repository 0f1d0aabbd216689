import {
  convertToApiUsableFilters,
  getClearableChoices,
  type RefinedFilters,
  removeClearableFilters,
  toggleFilter,
} from './refined-filters';

const albaChoice = { code: 'a', name: 'Alba' };
const boltChoice = { code: 'b', name: 'Bolt' };
const sortBy = [{ code: 'newest', name: 'Newest' }];

test.each<[RefinedFilters | null | undefined, object | undefined]>([
  [
    { brandCodes: [albaChoice, boltChoice], sortBy },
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
  const filtersWithOneBrand = toggleFilter(initialFilters, 'brandCodes', albaChoice, options);
  const filtersWithTwoBrands = toggleFilter(filtersWithOneBrand, 'brandCodes', boltChoice, options);
  expect(filtersWithTwoBrands.brandCodes).toEqual([boltChoice, albaChoice]);
  expect(filtersWithOneBrand.brandCodes).toEqual([albaChoice]);
  // Pass a new object for the same brand, as after a reload. Choices are compared by code.
  const remainingFilters = toggleFilter(filtersWithTwoBrands, 'brandCodes', { code: 'b' }, options);
  expect(remainingFilters).toEqual(filtersWithOneBrand);
  expect(toggleFilter(remainingFilters, 'brandCodes', albaChoice, options)).toEqual({ sortBy });
});

test('replaces the selected choice if the filter allows only one choice', () => {
  const updatedFilters = toggleFilter({ categoryCode: [albaChoice] }, 'categoryCode', boltChoice, {
    allowsSeveralChoices: false,
  });
  expect(updatedFilters).toEqual({ categoryCode: [boltChoice] });
});

test('keeps the sort order when all filters are cleared', () => {
  const filters = { sortBy, brandCodes: [boltChoice, albaChoice], categoryCode: [albaChoice] };
  expect(removeClearableFilters(filters)).toEqual({ sortBy });
  expect(getClearableChoices(filters)).toEqual([
    { type: 'brandCodes', choice: boltChoice },
    { type: 'brandCodes', choice: albaChoice },
    { type: 'categoryCode', choice: albaChoice },
  ]);
});
