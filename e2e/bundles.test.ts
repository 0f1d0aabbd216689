import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Route } from 'playwright-core';
import { openShop, type Shop } from './shop';

const webRoot = join(__dirname, '../dist/web');
const scriptFolder = join(webRoot, '_expo/static/js/web');
const readScript = (name: string) => readFileSync(join(scriptFolder, name), 'utf8');
const indexHtml = readFileSync(join(webRoot, 'index.html'), 'utf8');

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

// The first page must not import `helpers/html`, `HTMLView` or `EmptyScreen`, because they load the HTML
// parser.
test("keeps the HTML parser out of the first page's scripts", () => {
  const parserScripts = readdirSync(scriptFolder).filter((name) =>
    readScript(name).includes('onattribentity'),
  );
  expect(parserScripts).not.toEqual([]);
  expect(parserScripts.filter((name) => indexHtml.includes(name))).toEqual([]);
});

// The bundler includes a library twice if a module re-exports one of the library's functions under another
// name.
test('bundles react-redux only once', () => {
  const contextNames = readdirSync(scriptFolder).flatMap(
    (name) => readScript(name).match(/react-redux-context/g) ?? [],
  );
  expect(contextNames).toHaveLength(1);
});

/**
 * Matches the ID and the dependencies at the end of each module in a bundle. If the module uses `import()`,
 * the dependencies also contain `paths`, which lists the files to load.
 */
const MODULE_END_PATTERN = /\},(\d+),(\[[\d,]*\]|\{"0".*\})\);$/gm;

/**
 * Returns the files that each `import()` needs, including the files of all its dependencies. `importer` is
 * the ID of the module whose function loads the files, and `paths` is that function's second argument.
 */
function findImports() {
  const modules = new Map<number, { file: string; dependencies: number[] }>();
  const paths: Record<string, string[]> = {};
  let importer = 0;
  for (const file of readdirSync(scriptFolder)) {
    const source = readScript(file);
    for (const { 1: id, 2: dependencyMap = '', index } of source.matchAll(MODULE_END_PATTERN)) {
      const { paths: lazyPaths = {}, ...dependencyIds } = JSON.parse(dependencyMap);
      Object.assign(paths, lazyPaths);
      const staticDependencies = Object.values<number>(dependencyIds).filter(
        (dependency) => !(dependency in lazyPaths),
      );
      modules.set(Number(id), { file, dependencies: staticDependencies });
      const code = source.slice(source.lastIndexOf('__d(', index), index);
      if (code.includes('.importAll(') && code.includes('__loadBundleAsync')) importer = Number(id);
    }
  }
  const entries = Object.keys(paths).map((id) => {
    const moduleIds = new Set([Number(id)]);
    for (const moduleId of moduleIds)
      for (const dependency of modules.get(moduleId)!.dependencies) moduleIds.add(dependency);
    return [id, new Set([...moduleIds].map((moduleId) => modules.get(moduleId)!.file))] as const;
  });
  return { importer, paths, requiredFiles: new Map(entries) };
}

test('resolves an import() only after all of its files have loaded, regardless of their order', async () => {
  const { importer, paths, requiredFiles } = findImports();
  const page = await shop.visit();
  await page.getByRole('tab', { name: 'Home' }).waitFor();

  const pendingRoutes: Route[] = [];
  await page.route('**/_expo/static/js/web/*.js', (route) => void pendingRoutes.push(route));
  const outcomes = await page.evaluateHandle(() => new Map<string, string>());
  const importAll = () =>
    outcomes.evaluate(
      (results, options) => {
        const load = (globalThis as never as { __r: (id: number) => never }).__r(options.importer) as (
          id: number,
          paths: object,
        ) => Promise<unknown>;
        for (const id of Object.keys(options.paths)) {
          load(Number(id), options.paths).then(
            () => results.has(id) || results.set(id, 'loaded'),
            (error) => results.set(id, String(error)),
          );
        }
      },
      { importer, paths },
    );

  await importAll();
  const getFileName = (route: Route) => route.request().url().split('/').at(-1)!;
  const earlyImports = new Set<string>();
  while (pendingRoutes.length) {
    // Deliver shared files last, so that modules arrive before their shared dependencies.
    const nextIndex = pendingRoutes.findIndex((route) => !getFileName(route).startsWith('__shared-'));
    const [route] = pendingRoutes.splice(Math.max(nextIndex, 0), 1);
    const requestFinished = page.waitForEvent('requestfinished');
    await route!.continue();
    await requestFinished;
    await importAll();
    for (const id of await outcomes.evaluate((results) => [...results.keys()]))
      if (pendingRoutes.some((pendingRoute) => requiredFiles.get(id)!.has(getFileName(pendingRoute))))
        earlyImports.add(id);
  }
  expect([...earlyImports]).toEqual([]);
  expect(await outcomes.evaluate((results) => Object.fromEntries(results))).toEqual(
    Object.fromEntries(Object.keys(paths).map((id) => [id, 'loaded'])),
  );
  await page.context().close();
});
