import { appendQuery } from './query-string';

test('encodes arrays, nested objects and special characters in a query', () => {
  const query = { ids: [1, 2], filters: { a: null, b: [{ c: 'x&y' }] }, none: undefined, empty: [] };
  expect(decodeURIComponent(appendQuery('/a?b=1', query))).toBe(
    '/a?b=1&ids[]=1&ids[]=2&filters[a]=&filters[b][][c]=x&y',
  );
  expect(appendQuery('/a', { q: '餐 +' })).toBe('/a?q=%E9%A4%90%20%2B');
  expect(appendQuery('/a', {})).toBe('/a');
});
