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

/** What follows the code of each module: its number and the modules that it uses, by `import()` those with `paths`. */
const MODULE_END = /\},(\d+),(\[[\d,]*\]|\{"0".*\})\);$/gm;

/** For each module that some `import()` names the files that hold it and all that it uses; and how to ask for it. */
function findImports() {
  const modules = new Map<number, { file: string; uses: number[] }>();
  const paths: Record<string, string[]> = {};
  let importer = 0;
  for (const file of readdirSync(scripts)) {
    const source = read(file);
    for (const { 1: id, 2: map = '', index } of source.matchAll(MODULE_END)) {
      const { paths: later = {}, ...uses } = JSON.parse(map);
      Object.assign(paths, later);
      const now = Object.values<number>(uses).filter((used) => !(used in later));
      modules.set(Number(id), { file, uses: now });
      const code = source.slice(source.lastIndexOf('__d(', index), index);
      if (code.includes('.importAll(') && code.includes('__loadBundleAsync')) importer = Number(id);
    }
  }
  const needs = Object.keys(paths).map((id) => {
    const used = new Set([Number(id)]);
    for (const one of used) for (const next of modules.get(one)!.uses) used.add(next);
    return [id, new Set([...used].map((one) => modules.get(one)!.file))] as const;
  });
  return { importer, paths, needs: new Map(needs) };
}

test('every import() waits for all files that it needs, whichever arrives first and whoever asks meanwhile', async () => {
  const { importer, paths, needs } = findImports();
  const visitor = await shop.visit();
  await visitor.getByRole('tab', { name: 'Home' }).waitFor();

  const held: Route[] = [];
  await visitor.route('**/_expo/static/js/web/*.js', (route) => void held.push(route));
  const outcomes = await visitor.evaluateHandle(() => new Map<string, string>());
  const askForAll = () =>
    outcomes.evaluate(
      (known, asked) => {
        const load = (globalThis as never as { __r: (id: number) => never }).__r(asked.importer) as (
          id: number,
          paths: object,
        ) => Promise<unknown>;
        for (const id of Object.keys(asked.paths)) {
          load(Number(id), asked.paths).then(
            () => known.has(id) || known.set(id, 'loaded'),
            (reason) => known.set(id, String(reason)),
          );
        }
      },
      { importer, paths },
    );

  await askForAll();
  const fileOf = (route: Route) => route.request().url().split('/').at(-1)!;
  const early = new Set<string>();
  while (held.length) {
    // What several imports share comes last: then the modules above it are there before what they need.
    const next = held.findIndex((route) => !fileOf(route).startsWith('__shared-'));
    const [route] = held.splice(Math.max(next, 0), 1);
    const arrived = visitor.waitForEvent('requestfinished');
    await route!.continue();
    await arrived;
    await askForAll();
    for (const id of await outcomes.evaluate((known) => [...known.keys()]))
      if (held.some((missing) => needs.get(id)!.has(fileOf(missing)))) early.add(id);
  }
  expect([...early]).toEqual([]);
  expect(await outcomes.evaluate((known) => Object.fromEntries(known))).toEqual(
    Object.fromEntries(Object.keys(paths).map((id) => [id, 'loaded'])),
  );
  await visitor.context().close();
});
