import { brandSections, sectionTitle } from './brand-sections';

test.each([
  ['Alba', 'A'],
  ['brio', 'B'],
  ['Éclat', 'É'],
  ['ßharp', 'SS'],
  ['& Sons', '&'],
  ['(new)', '('],
  ['1908 Press', '#'],
  [' Space', '#'],
  ['\u00a0Space', '#'],
  ['竹間', '#'],
  ['', '#'],
  [undefined, '#'],
])('%j stands under %s', (name, title) => {
  expect(sectionTitle({ id: 1, name })).toBe(title);
});

test('the server decides about the order, of the letters too', () => {
  const brands = ['Bolt', 'Alba', '', 'Brio'].map((name, id) => ({ id, name }));
  const rows = brandSections(brands).flatMap(({ title, data }) => [title, ...data.map(({ name }) => name)]);
  expect(rows).toEqual(['B', 'Bolt', 'Brio', 'A', 'Alba', '#']);
});
