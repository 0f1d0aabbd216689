import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const webRoot = join(__dirname, '../dist/web');
const scripts = join(webRoot, '_expo/static/js/web');

// One import of `helpers/html`, `HTMLView` or `EmptyScreen` by code of the first page would bring it back.
test('the HTML parser is bundled, but not with the first page', () => {
  const page = readFileSync(join(webRoot, 'index.html'), 'utf8');
  const withParser = readdirSync(scripts).filter((name) =>
    readFileSync(join(scripts, name), 'utf8').includes('onattribentity'),
  );
  expect(withParser).not.toEqual([]);
  expect(withParser.filter((name) => page.includes(name))).toEqual([]);
});
