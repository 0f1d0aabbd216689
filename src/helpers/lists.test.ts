import { convertItemsToSectionList, getAllData, keyExtractor } from './lists';

const items = ['a1', 'b1', 'a2', 'a3'];
const sectionTitle = (item: string) => item.charAt(0);

test('items of one title stand together, in the order of the titles', () => {
  expect(convertItemsToSectionList({ items })).toEqual([{ title: 'Section', index: 0, data: items }]);
  expect(
    convertItemsToSectionList({ items, sectionTitle, sectionProps: (first) => ({ id: first }) }),
  ).toEqual([
    { title: 'a', index: 0, data: ['a1', 'a2', 'a3'], id: 'a1' },
    { title: 'b', index: 1, data: ['b1'], id: 'b1' },
  ]);
});

test('several columns make rows', () => {
  const rows = (numColumns: number) =>
    convertItemsToSectionList({ items, sectionTitle, sectionProps: { wide: true }, numColumns });
  expect(rows(2)).toMatchObject([{ wide: true, data: [['a1', 'a2'], ['a3']] }, { data: [['b1']] }]);
  for (const flat of [0, '2' as never]) expect(rows(flat)[1]?.data).toEqual(['b1']);
});

test('every row has a key that stays', () => {
  expect(keyExtractor({ id: 7 }, 3)).toBe('keyExtractor-7-3');
  expect(keyExtractor({ id: 0 }, 1)).toBe('keyExtractor-0-1');
  expect(keyExtractor({ id: 1, isPrimary: false }, 2, ['id', 'isPrimary'], 'address')).toBe(
    'address-_1_false-2',
  );
  expect(keyExtractor({}, 4)).toBe(keyExtractor({}, 4));
  expect(keyExtractor({}, 4)).not.toBe(keyExtractor({}, 5));
});

test('a list is loaded page by page', async () => {
  const page = (number: number, next?: () => Promise<object>) => async () => ({
    skus: [number],
    next,
    query: number,
  });
  await expect(getAllData({ fn: page(1, page(2, page(3))), key: 'skus' })).resolves.toEqual({
    skus: [1, 2, 3],
    count: 3,
    query: 3,
  });
  const failing = page(1, () => Promise.reject('offline'));
  await expect(getAllData({ fn: failing, key: 'skus' })).rejects.toBe('offline');
});
