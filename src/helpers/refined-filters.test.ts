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
])('converts the filters %j to the query %j', (filters, sent) => {
  expect(convertToApiUsableFilters(filters)).toEqual(sent);
});

test('adds new choices at the front and removes them again, without changing the original filters', () => {
  const initialFilters: RefinedFilters = Object.freeze({ sortBy });
  const options = { allowsSeveral: true };
  const oneBrand = toggleFilter(initialFilters, 'brandCodes', alba, options);
  const twoBrands = toggleFilter(oneBrand, 'brandCodes', bolt, options);
  expect(twoBrands.brandCodes).toEqual([bolt, alba]);
  expect(oneBrand.brandCodes).toEqual([alba]);
  // A brand from another page is a different object with the same code.
  const remainingFilters = toggleFilter(twoBrands, 'brandCodes', { code: 'b' }, options);
  expect(remainingFilters).toEqual(oneBrand);
  expect(toggleFilter(remainingFilters, 'brandCodes', alba, options)).toEqual({ sortBy });
});

test('replaces the previous choice if a filter allows only one', () => {
  const updatedFilters = toggleFilter({ categoryCode: [alba] }, 'categoryCode', bolt, {
    allowsSeveral: false,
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
