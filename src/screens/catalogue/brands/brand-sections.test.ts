import { getBrandSections, getSectionTitle } from './brand-sections';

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
])('lists %j under %s', (name, title) => {
  expect(getSectionTitle({ id: 1, name })).toBe(title);
});

test("keeps the server's order of brands and sections", () => {
  const brands = ['Bolt', 'Alba', '', 'Brio'].map((name, id) => ({ id, name }));
  const rows = getBrandSections(brands).flatMap(({ title, data }) => [
    title,
    ...data.map(({ name }) => name),
  ]);
  expect(rows).toEqual(['B', 'Bolt', 'Brio', 'A', 'Alba', '#']);
});
