import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Route } from 'playwright-core';
import { openShop, type Shop } from './shop';

const webRoot = join(__dirname, '../dist/web');
const scripts = join(webRoot, '_expo/static/js/web');
const read = (name: string) => readFileSync(join(scripts, name), 'utf8');
const page = readFileSync(join(webRoot, 'index.html'), 'utf8');

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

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

/** The numbers of all modules that some `import()` names, and of the module that such a call goes through. */
function findImports() {
  const early = readdirSync(scripts).filter((name) => page.includes(name));
  const [, imports = ''] = /,n=(\{.*?\}),l;/.exec(read(early.find((name) => name.startsWith('runtime'))!))!;
  const importer = early
    .flatMap((name) => read(name).split('__d('))
    .find((module) => module.includes('.importAll(') && module.includes('__loadBundleAsync'))!;
  return {
    modules: Object.keys(JSON.parse(imports)).map(Number),
    importer: Number(/\},(\d+),\[[\d,]*\]\);\s*$/.exec(importer)![1]),
  };
}

test('every import() waits for all files that it needs, whichever arrives first and whoever asks meanwhile', async () => {
  const { importer, modules } = findImports();
  const visitor = await shop.visit();
  await visitor.getByRole('tab', { name: 'Home' }).waitFor();

  const held: Route[] = [];
  await visitor.route('**/_expo/static/js/web/*.js', (route) => void held.push(route));
  const outcomes = await visitor.evaluateHandle(() => new Map<number, string>());
  const askForAll = () =>
    outcomes.evaluate(
      (known, asked) => {
        const load = (globalThis as never as { __r: (id: number) => never }).__r(asked.importer) as (
          id: number,
          paths: object,
        ) => Promise<unknown>;
        for (const id of asked.modules) {
          load(id, { [id]: String(id) }).then(
            () => known.has(id) || known.set(id, 'loaded'),
            (reason) => known.set(id, String(reason)),
          );
        }
      },
      { importer, modules },
    );

  await askForAll();
  // What several imports share comes last: then the modules above it are there before what they need.
  const isShared = (route: Route) => route.request().url().includes('/shared-');
  while (held.length) {
    const next = held.findIndex((route) => !isShared(route));
    const [route] = held.splice(Math.max(next, 0), 1);
    const arrived = visitor.waitForEvent('requestfinished');
    await route!.continue();
    await arrived;
    await askForAll();
  }
  const failed = await outcomes.evaluate((known) => [...known].filter(([, outcome]) => outcome !== 'loaded'));
  expect(failed).toEqual([]);
  expect(await outcomes.evaluate(({ size }) => size)).toBe(modules.length);
  await visitor.context().close();
});
