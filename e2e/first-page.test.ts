import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const webRoot = join(__dirname, '../dist/web');
const scripts = join(webRoot, '_expo/static/js/web');
const read = (name: string) => readFileSync(join(scripts, name), 'utf8');
const page = readFileSync(join(webRoot, 'index.html'), 'utf8');

// One import of `helpers/html`, `HTMLView` or `EmptyScreen` by code of the first page would bring it back.
test('the HTML parser is bundled, but not with the first page', () => {
  const withParser = readdirSync(scripts).filter((name) => read(name).includes('onattribentity'));
  expect(withParser).not.toEqual([]);
  expect(withParser.filter((name) => page.includes(name))).toEqual([]);
});

// With inlined imports, an imported function that is only given a new name may come from another copy of its library.
test('the library that connects components to the store is bundled once', () => {
  const copies = readdirSync(scripts).flatMap((name) => read(name).match(/react-redux-context/g) ?? []);
  expect(copies).toHaveLength(1);
});
