import {
  convertToApiUsableFilters,
  getClearableChoices,
  type RefinedFilters,
  removeClearableFilters,
  toggleFilter,
} from './refined-filters';

const a = { code: 'a', name: 'Alba' };
const b = { code: 'b', name: 'Bolt' };
const sortBy = [{ code: 'newest', name: 'Newest' }];

test.each<[RefinedFilters | null | undefined, object | undefined]>([
  [
    { brandCodes: [a, b], sortBy },
    { brandCodes: ['a', 'b'], sortBy: 'newest' },
  ],
  [{ brandCodes: [] }, {}],
  [{ brandCodes: undefined }, {}],
  [{}, undefined],
  [null, undefined],
])('%j goes out as %j', (filters, sent) => {
  expect(convertToApiUsableFilters(filters)).toEqual(sent);
});

test('choices are added in front and taken back one by one, and the lists handed in stay as they were', () => {
  const opened: RefinedFilters = Object.freeze({ sortBy });
  const several = { several: true };
  const one = toggleFilter(opened, 'brandCodes', a, several);
  const two = toggleFilter(one, 'brandCodes', b, several);
  expect(two.brandCodes).toEqual([b, a]);
  expect(one.brandCodes).toEqual([a]);
  // The same brand from another page is another record.
  const back = toggleFilter(two, 'brandCodes', { code: 'b' }, several);
  expect(back).toEqual(one);
  expect(toggleFilter(back, 'brandCodes', a, several)).toEqual({ sortBy });
});

test('a type with a single choice replaces it', () => {
  const chosen = toggleFilter({ categoryCode: [a] }, 'categoryCode', b, { several: false });
  expect(chosen).toEqual({ categoryCode: [b] });
});

test('clearing keeps the order of the list', () => {
  const filters = { sortBy, brandCodes: [b, a], categoryCode: [a] };
  expect(removeClearableFilters(filters)).toEqual({ sortBy });
  expect(getClearableChoices(filters)).toEqual([
    { type: 'brandCodes', choice: b },
    { type: 'brandCodes', choice: a },
    { type: 'categoryCode', choice: a },
  ]);
});
