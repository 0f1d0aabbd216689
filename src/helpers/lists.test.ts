/*
 * Checks the list helpers: grouping items into sections and rows, building React keys, and loading
 * a list page by page.
 */
import { convertItemsToSectionList, getAllData, keyExtractor } from './lists';

/**
 * The "a" items are not adjacent, so the tests show that sections are formed by title and not by
 * runs of neighbours.
 */
const items = ['a1', 'b1', 'a2', 'a3'];
const getSectionTitle = (item: string) => item.charAt(0);

test('groups items with the same section title', () => {
  expect(convertItemsToSectionList({ items })).toEqual([{ title: 'Section', index: 0, data: items }]);
  expect(
    convertItemsToSectionList({
      items,
      sectionTitle: getSectionTitle,
      sectionProps: (first) => ({ id: first }),
    }),
  ).toEqual([
    { title: 'a', index: 0, data: ['a1', 'a2', 'a3'], id: 'a1' },
    { title: 'b', index: 1, data: ['b1'], id: 'b1' },
  ]);
});

test('splits each section into rows if there are several columns', () => {
  const getSections = (numColumns: number) =>
    convertItemsToSectionList({
      items,
      sectionTitle: getSectionTitle,
      sectionProps: { wide: true },
      numColumns,
    });
  // Three "a" items in two columns need two rows, and the last row stays shorter instead of being
  // padded.
  expect(getSections(2)).toMatchObject([{ wide: true, data: [['a1', 'a2'], ['a3']] }, { data: [['b1']] }]);
  // A column count that is not a number above 1 leaves the items ungrouped, even if it is a
  // numeric string.
  for (const invalidColumnCount of [0, '2' as never])
    expect(getSections(invalidColumnCount)[1]?.data).toEqual(['b1']);
});

test('returns a stable and unique key for each list item', () => {
  expect(keyExtractor({ id: 7 }, 3)).toBe('keyExtractor-7-3');
  // An id of 0 is a real value. Only a missing or empty one is replaced by the index, so `{}` at
  // index 4 gives "keyExtractor-4-4".
  expect(keyExtractor({ id: 0 }, 1)).toBe('keyExtractor-0-1');
  expect(keyExtractor({ id: 1, isPrimary: false }, 2, ['id', 'isPrimary'], 'address')).toBe(
    'address-_1_false-2',
  );
  expect(keyExtractor({}, 4)).toBe(keyExtractor({}, 4));
  expect(keyExtractor({}, 4)).not.toBe(keyExtractor({}, 5));
});

test('combines the items of all pages in one response', async () => {
  // The page number doubles as `query`, which shows that the combined response takes this field
  // from the last page.
  const createPageRequest = (pageNumber: number, next?: () => Promise<object>) => async () => ({
    skus: [pageNumber],
    next,
    query: pageNumber,
  });
  await expect(
    getAllData({ fn: createPageRequest(1, createPageRequest(2, createPageRequest(3))), key: 'skus' }),
  ).resolves.toEqual({
    skus: [1, 2, 3],
    count: 3,
    query: 3,
  });
  // If a later page fails, the whole call rejects and the items already loaded are not returned.
  const failingRequest = createPageRequest(1, () => Promise.reject('offline'));
  await expect(getAllData({ fn: failingRequest, key: 'skus' })).rejects.toBe('offline');
});
