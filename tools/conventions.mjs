// Checks the rules in CONTRIBUTING.md that the linter cannot check.
import { readdirSync, readFileSync } from 'node:fs';
import { join, posix } from 'node:path';
import { tsImport } from 'tsx/esm/api';
import { root } from './machine.mjs';
import { findBuildSettings, findThemeVariables, findUsedSettings } from './settings.mjs';

/**
 * The layers of `src` from top to bottom. Each layer may import the layers below it and the packages listed
 * here. Only `platform` may import other packages.
 */
const layers = {
  app: ['expo-image', 'react-redux'],
  // Only test helpers use the last two packages.
  navigation: [
    '@react-navigation',
    'react-native-screens',
    'react-redux',
    '@testing-library',
    '../shop-server',
  ],
  screens: [],
  components: [
    '@gorhom/bottom-sheet',
    '@shopify/flash-list',
    'expo-blur',
    'expo-image',
    'expo-linear-gradient',
    'htmlparser2',
    'react-dom',
    'react-native-gesture-handler',
    'react-native-qrcode-svg',
    'react-native-reanimated',
    'react-native-svg',
    'react-native-worklets',
  ],
  services: [],
  api: [],
  theme: ['lucide-react-native', 'react-native-svg'],
  helpers: ['htmlparser2'],
  core: ['dayjs', 'node:vm', 'react-redux', 'redux'],
  locales: [],
  platform: [],
};

const sharedPackages = ['react', 'react-native'];

/**
 * Restricted exports of `react-native`, by the folder that may import them. `platform` may import all of
 * them.
 */
const restrictedExports = {
  'components/layout/text': ['Text'],
  'components/overlays/modal-layer': ['Modal'],
  platform: [
    'Alert',
    'AppState',
    'BackHandler',
    'Dimensions',
    'Linking',
    'NativeModules',
    'PermissionsAndroid',
    'Platform',
    'Settings',
    'Share',
    'StatusBar',
    'useWindowDimensions',
  ],
};

const isUnder = (path, folder) => path === folder || path.startsWith(`${folder}/`);

function checkLayers(file, target, clause) {
  const layerNames = Object.keys(layers);
  const [fileLayer, targetLayer] = [file, target].map((path) => layerNames.indexOf(path.split('/')[0]));
  if (targetLayer >= fileLayer) return;
  if (targetLayer >= 0)
    return `${layerNames[fileLayer]} is below ${layerNames[targetLayer]}. Move shared code down, or pass it in from above.`;
  if (layerNames[fileLayer] === 'platform') return;

  const importedNames = [...clause.matchAll(/(\w+)(?:\s+as\s+\w+)?\s*[,}]/g)].map(
    ([, importedName]) => importedName,
  );
  for (const [folder, names] of Object.entries(target === 'react-native' ? restrictedExports : {})) {
    const restrictedName = names.find((exportName) => importedNames.includes(exportName));
    if (restrictedName && !isUnder(file, folder))
      return `Instead of ${restrictedName}, use the replacement in src/${folder}.`;
  }
  const includesTarget = (packages) => packages.some((name) => isUnder(target, name));
  if (includesTarget([...sharedPackages, ...layers[layerNames[fileLayer]]])) return;
  const allowedLayers = layerNames.filter((layer) => includesTarget(layers[layer]));
  return allowedLayers.length
    ? `Only ${allowedLayers.join(' and ')} may import it. Use a module there.`
    : 'Only platform may import it. Use a module there, or allow the package for a layer in tools/conventions.mjs.';
}

/** Returns the folder of the screen that a file belongs to, such as "screens/catalogue/brands". */
const getScreenFolder = (path) => /^screens\/[^/]+\/[^/]+/.exec(path)?.[0];

/** The rules for imports. Each rule returns what to do instead if it forbids the import. */
const importRules = [
  checkLayers,
  (file, target, clause) =>
    !/^\s*type\b/.test(clause) &&
    /^screens\/.*View(\.\w+)?\.tsx$/.test(file) &&
    /^(core\/store|core\/actions|core\/order-method|api|services)(\/|$)/.test(target) &&
    'Views only render. Read the store in the container, and call endpoints and services in the controller.',
  (file, target) =>
    getScreenFolder(file) &&
    getScreenFolder(target) &&
    getScreenFolder(file) !== getScreenFolder(target) &&
    getScreenFolder(file) !== 'screens/system/development' &&
    'Open other screens by route name, and move shared code to components.',
  (_file, target) =>
    /^(services(\/index)?|components\/helpers)$/.test(target) &&
    'Import the module directly, because the index loads all the others too.',
];

const IMPORT_PATTERN = /(?:\b(?:import|export)\b([^;']*?)\bfrom\s*|\b(?:import|require)\s*\(?\s*)'([^']+)'/g;

const resolveImport = (file, name) =>
  name.startsWith('.') ? posix.join(posix.dirname(file), name) : name.replace(/^@\//, '');

const sourceFolder = join(root, 'src');
const sourceFiles = readdirSync(sourceFolder, { recursive: true })
  .map((file) => file.replaceAll('\\', '/'))
  .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file));

// TypeScript accepts any icon name, because some names come from settings.
const QUOTED_ICON_PATTERN = /['"]((?:Icon|Logo|Mask|PaymentIcon)[A-Z]\w+)['"]/g;
const spriteCode = ['index.ts', 'brand.tsx'].map((name) =>
  readFileSync(join(sourceFolder, 'theme/sprites', name), 'utf8'),
);
const spriteNames = new Set(spriteCode.join().match(/\w+/g));

for (const file of sourceFiles) {
  const [, stem, extension] = /^(.*)\.web\.(tsx?)$/.exec(file) ?? [];
  const nativeFile = `${stem}.${extension === 'ts' ? 'tsx' : 'ts'}`;
  if (stem && sourceFiles.includes(nativeFile)) {
    console.error(
      `src/${file} is next to src/${nativeFile}\n  Give both the same extension. Otherwise browsers may load the file for phones.`,
    );
    process.exitCode = 1;
  }
  const text = readFileSync(join(sourceFolder, file), 'utf8');
  if (text.includes('Date.parse(')) {
    console.error(`src/${file} calls Date.parse\n  Use dayjs, because Hermes only parses ISO dates.`);
    process.exitCode = 1;
  }
  for (const [, name] of text.matchAll(QUOTED_ICON_PATTERN)) {
    if (spriteNames.has(name)) continue;
    console.error(
      `src/${file} uses the icon ${name}\n  Correct the name, or add the icon to src/theme/sprites.`,
    );
    process.exitCode = 1;
  }
  for (const [, clause = '', name] of text.matchAll(IMPORT_PATTERN)) {
    const remedy = importRules.map((rule) => rule(file, resolveImport(file, name), clause)).find(Boolean);
    if (!remedy) continue;
    console.error(`src/${file} imports ${name}\n  ${remedy}`);
    process.exitCode = 1;
  }
}

// Screens may only open tabs, modals and the routes of their own stack. Any other route would open in another
// tab, where the back button does not return to the screen.

const { navigators } = await tsImport('../src/core/routes/index.ts', import.meta.url);

/** Routes that a screen may open although some of its stacks don't declare them, by screen folder. */
const routeExceptions = {
  // The stacks for used coupons don't need these routes, because used coupons can neither be redeemed nor
  // given away.
  'screens/coupons/coupon-token-detail': ['CouponTokenDetail', 'ProductDetail'],
  // The screen opens these routes only during sign-in, where the stack declares them.
  'screens/membership/customer-ranks': ['Register', 'SmsAuthentication'],
  // After checkout, these routes deliberately open in the tab with the customer's other orders. The back
  // button would have no screen to return to anyway.
  'screens/orders/order-detail': ['ReturnDetail', 'ReturnRequest'],
};

const getRoutes = (navigator) => Object.entries(navigators[navigator].routes);
const isStackOrTopTabs = (navigator) =>
  navigators[navigator].kind === 'topTabs' ||
  (navigators[navigator].kind === 'stack' && !navigators[navigator].modal);

/** Returns the routes that can be visible when a navigator opens, including those of nested navigators. */
function getInitialRoutes(navigator) {
  const { initial, kind, routes } = navigators[navigator];
  const names = kind === 'topTabs' ? Object.keys(routes) : [initial ?? Object.keys(routes)[0]];
  return names.flatMap((name) => [name, ...(routes[name].holds ? getInitialRoutes(routes[name].holds) : [])]);
}

const getOpenableRoutes = (navigator) =>
  getRoutes(navigator).flatMap(([name, { holds: nestedNavigator }]) => [
    name,
    ...(nestedNavigator ? getInitialRoutes(nestedNavigator) : []),
  ]);

const tabsAndModals = Object.keys(navigators).filter((name) => !isStackOrTopTabs(name));
const globalRoutes = new Set(tabsAndModals.flatMap(getOpenableRoutes));

/**
 * Whether screens of the navigator can open the route in the current tab or modal, no matter where the
 * navigator is nested.
 */
const opensInSameTab = (navigator, route) =>
  getOpenableRoutes(navigator).includes(route) ||
  Object.keys(navigators)
    .filter((name) => getRoutes(name).some(([, { holds }]) => holds === navigator))
    .every((name) => isStackOrTopTabs(name) && opensInSameTab(name, route));

const screensCode = readFileSync(join(sourceFolder, 'navigation/screens.ts'), 'utf8');
const screenModules = [
  ...screensCode.matchAll(/import \{ (\w+) \} from '@\/(screens\/[^']+)'/g),
  ...screensCode.matchAll(/(\w+): \(\) =>\s*import\('@\/(screens\/[^']+)'/g),
];

for (const file of sourceFiles.filter(getScreenFolder)) {
  const folder = getScreenFolder(file);
  const screenNames = screenModules.filter(([, , path]) => path === folder).map(([, name]) => name);
  const stacks = Object.keys(navigators).filter(
    (name) =>
      isStackOrTopTabs(name) && getRoutes(name).some(([, { screen }]) => screenNames.includes(screen)),
  );
  const text = readFileSync(join(sourceFolder, file), 'utf8');
  for (const [, route] of text.matchAll(/\b(?:navigate|push|replace)\(\s*'(\w+)'/g)) {
    if (globalRoutes.has(route) || routeExceptions[folder]?.includes(route)) continue;
    const stacksWithoutRoute = stacks.filter((name) => !opensInSameTab(name, route));
    if (!stacksWithoutRoute.length) continue;
    console.error(
      `src/${file} opens ${route}\n  Also declare the route in ${stacksWithoutRoute.join(' and ')}.`,
    );
    process.exitCode = 1;
  }
}

// Every setting must be described in docs/settings.md, the only place where brands can look it up.

const settingsPage = readFileSync(join(root, 'docs/settings.md'), 'utf8');
const usedSettings = [
  ...[...findUsedSettings()].map(([name, file]) => [name, `src/${file}`]),
  ...findBuildSettings().map((name) => [name, 'src/core/config.ts']),
  ...findThemeVariables().map((name) => [name, 'src/theme']),
];
for (const [name, file] of usedSettings) {
  if (settingsPage.includes(`\`${name}\``)) continue;
  console.error(`${file} reads the setting ${name}\n  Describe it in docs/settings.md.`);
  process.exitCode = 1;
}

// The examples in docs/settings.md must match the sample shop's settings.
const { buildSettings: sampleSettings } = await tsImport('../shop-server/seed/settings.ts', import.meta.url);
const { readBuildSettings } = await tsImport('../src/core/build-settings.ts', import.meta.url);
const allSampleSettings = [sampleSettings(), readBuildSettings({})];

const isObject = (value) => typeof value === 'object' && value !== null;
const matches = (tree, part) => {
  if (!isObject(part) || !isObject(tree)) return tree === part;
  return Array.isArray(part)
    ? part.every((entry) => Object.values(tree).some((item) => matches(item, entry)))
    : Object.entries(part).every(([name, value]) => matches(tree[name], value));
};
const contains = (tree, part) =>
  matches(tree, part) || (isObject(tree) && Object.values(tree).some((child) => contains(child, part)));

for (const [, example] of settingsPage.matchAll(/```json\n(.*?)```/gs)) {
  if (contains(allSampleSettings, JSON.parse(example))) continue;
  console.error(`docs/settings.md contains an example that the sample shop no longer uses\n${example}`);
  process.exitCode = 1;
}
