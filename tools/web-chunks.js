// How the code for browsers is cut into files. The bundler's own way puts whatever two screens share into one file
// that loads before the first screen, and gives the largest file a new name with every change of any screen.
//
// - libraries: what the first page needs of node_modules. Most releases leave it as it is.
// - index: what the first page needs of the application, with the screen that most visitors see first.
//   Both come in several files, which a browser parses side by side.
// - a file for each import(), with what it alone needs.
// - shared: what several of these need. It loads beside the first one that asks for it.
//
// This replaces a function inside the bundler, so an Expo update may break it. It may go once the bundler itself
// leaves what only later screens share out of the first page, and renames a file only when its own content changes.
// To try, remove the block in metro.config.js that loads it, and compare the weight in `npm run bench`.
// async-require.js and the test of import() in e2e/first-page.test.ts go with it.
const serializer = require('@expo/metro-config/build/serializer/serializeChunks');

/** What the same imports share has a file of its own from this size on (characters). */
const OWN_FILE = 20_000;

/** About how much of the first page one file holds (characters). */
const PART = 250_000;

const isLibrary = ({ path }) => /[\\/]node_modules[\\/]/.test(path);
const sizeOf = (modules) =>
  modules.reduce((sum, { output }) => sum + output.reduce((all, { data }) => all + data.code.length, 0), 0);

/** Names what it imports later by number, so that its own name depends on nothing but its own content. */
class File extends serializer.Chunk {
  getComputedPathsForAsyncDependencies() {
    const paths = {};
    for (const module of this.deps) {
      for (const { absolutePath, data } of module.dependencies.values()) {
        if (data.data.asyncType) paths[absolutePath] = String(this.options.createModuleId(absolutePath));
      }
    }
    return paths;
  }

  computeFilename(config) {
    const computedAsyncModulePaths = this.getComputedPathsForAsyncDependencies();
    const { code } = this.serializeToCodeWithTemplates(config, {
      sourceMapUrl: undefined,
      computedAsyncModulePaths,
    });
    return this.getFilename(code);
  }
}

/** Sorts the modules: those of the first page, and by each other one the imports that need it. */
function sortModules(graph, entry, firstScreens) {
  const imported = new Set();
  function needsOf(start) {
    const needs = new Set([start]);
    for (const module of needs) {
      for (const { absolutePath, data } of module.dependencies.values()) {
        const next = graph.dependencies.get(absolutePath);
        if (next) (data.data.asyncType ? imported : needs).add(next);
      }
    }
    return needs;
  }
  const starts = [...graph.dependencies.values()].filter(
    ({ path }) => path === entry || firstScreens.test(path),
  );
  const first = new Set(starts.flatMap((start) => [...needsOf(start)]));
  const users = new Map();
  for (const target of imported) {
    for (const module of needsOf(target)) {
      if (!first.has(module)) users.set(module, [...(users.get(module) ?? []), target]);
    }
  }
  return { first: [...first], users };
}

/** The modules of each later file. */
function groupModules(users) {
  const groups = new Map();
  for (const [module, targets] of users) {
    const key = targets.map(({ path }) => path).join();
    groups.set(key, [...(groups.get(key) ?? []), module]);
  }
  const isWorthy = (group) => users.get(group[0]).length === 1 || sizeOf(group) >= OWN_FILE;
  const files = [...groups.values()].filter(isWorthy);
  const others = [...groups.values()].filter((group) => !isWorthy(group)).flat();
  return others.length ? [...files, others] : files;
}

/** Cuts the modules into parts of about the same size. */
function partsOf(modules) {
  const total = sizeOf(modules);
  const count = Math.max(1, Math.round(total / PART));
  const parts = Array.from({ length: count }, () => []);
  let before = 0;
  for (const module of modules) {
    parts[Math.min(count - 1, Math.floor((before / total) * count))].push(module);
    before += sizeOf([module]);
  }
  return parts;
}

/** Has the loader fetch all files of an import: it is asked for a module by number. */
function loader(files, imports) {
  const code =
    `(function(){var f=${JSON.stringify(files)},n=${JSON.stringify(imports)},l;` +
    `Object.defineProperty(globalThis,'__loadBundleAsync',{set:function(v){l=v},get:function(){` +
    `return function(id){return Promise.all((n[id]||[]).map(function(i){return l(f[i])}))}}})})();`;
  const output = [{ type: 'js/script/virtual', data: { code, lineCount: 1, map: [] } }];
  return { path: '\0loader', dependencies: new Map(), getSource: () => Buffer.from(''), output };
}

async function cut(config, chunkOptions, firstScreens, entry, preModules, graph, options) {
  const { createModuleId } = options;
  const { first, users } = sortModules(graph, entry, firstScreens);
  const make = (name, modules, isLater, isShared) =>
    new File(name, new Set(modules), graph, options, isLater, isShared, name === entry);

  const later = groupModules(users).map((group) => {
    const [target, ...others] = users.get(group[0]);
    return make(others.length ? '/shared.js' : target.path, group, true, others.length > 0);
  });
  // What runs before the entry is started from its file.
  const early = config.serializer.getModulesRunBeforeMainModule(entry);
  const isApart = (module) => isLibrary(module) && !early.includes(module.path);
  const libraries = partsOf(first.filter(isApart)).map((part) => make('/libraries.js', part, false, true));
  const own = first.filter((module) => !isApart(module) && module.path !== entry);
  const [lastPart, ...parts] = partsOf(own).reverse();
  const application = parts.map((part) => make('/application.js', part, false, true));
  const index = make(entry, [...lastPart, graph.dependencies.get(entry)], false, false);
  const names = new Map(
    [...libraries, ...application, index, ...later].map((file) => [
      file,
      file.computeFilename(config.serializer),
    ]),
  );

  const imports = {};
  later.forEach((file, number) => {
    const targets = new Set([...file.deps].flatMap((module) => users.get(module)));
    for (const { path } of targets) {
      const id = createModuleId(path);
      imports[id] = [...(imports[id] ?? []), number];
    }
  });
  const base = String(graph.transformOptions.customTransformOptions?.baseUrl ?? '').replace(/\/+$/, '');
  const runtime = make('/runtime.js', [], false, true);
  runtime.preModules = new Set([
    ...preModules,
    loader(
      later.map((file) => `${base}/${names.get(file)}`),
      imports,
    ),
  ]);
  names.set(runtime, runtime.computeFilename(config.serializer));
  // Each needs the one before, so that the page names them in this order.
  const inOrder = [runtime, ...libraries, ...application, index];
  for (const [place, file] of inOrder.slice(1).entries()) file.requiredChunks.add(inOrder[place]);

  const assets = [...names.keys()].map((file) =>
    file.serializeToAssetsAsync(config.serializer, new Map(), names, chunkOptions),
  );
  return (await Promise.all(assets)).flat();
}

/** Cuts exports for browsers this way. Screens whose files match `firstScreens` come with the first page. */
exports.splitWebChunks = (firstScreens) => {
  const { graphToSerialAssetsAsync } = serializer;
  serializer.graphToSerialAssetsAsync = async (config, chunkOptions, ...props) => {
    const [, , graph, options] = props;
    const isMeant = graph.transformOptions.platform === 'web' && options.serializerOptions?.splitChunks;
    // Numbered first, libraries keep their numbers while the application grows.
    if (isMeant)
      [...graph.dependencies.values()].filter(isLibrary).map(({ path }) => options.createModuleId(path));
    const result = await graphToSerialAssetsAsync(config, chunkOptions, ...props);
    if (!isMeant) return result;
    const others = result.artifacts.filter(({ type }) => type !== 'js' && type !== 'map');
    return {
      ...result,
      artifacts: [...(await cut(config, chunkOptions, firstScreens, ...props)), ...others],
    };
  };
};
