/*
 * Checks the section title for single names, then the grouping of several brands.
 */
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
])('lists the brand %j under %j', (name, title) => {
  expect(getSectionTitle({ id: 1, name })).toBe(title);
});

// "Bolt" opens section B before "Alba" opens A, and "Brio" joins B. The unnamed brand creates "#"
// but is filtered out of its rows.
test('keeps brands and sections in the order sent by the server', () => {
  const brands = ['Bolt', 'Alba', '', 'Brio'].map((name, id) => ({ id, name }));
  const rows = getBrandSections(brands).flatMap(({ title, data }) => [
    title,
    ...data.map(({ name }) => name),
  ]);
  expect(rows).toEqual(['B', 'Bolt', 'Brio', 'A', 'Alba', '#']);
});
