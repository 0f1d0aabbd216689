// The rules of CONTRIBUTING.md that lint cannot express.
import { readdirSync, readFileSync } from 'node:fs';
import { join, posix } from 'node:path';
import { tsImport } from 'tsx/esm/api';
import { root } from './machine.mjs';
import { buildSettings, settingsRead, themeVariables } from './settings.mjs';

/**
 * The layers from the top down. Each imports the layers after it and, of all packages, those named here.
 * A package that nobody has named belongs to `platform`, which may import any.
 */
const layers = {
  app: ['expo-image', 'react-redux'],
  // The last two are for tests.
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

const forAllLayers = ['react', 'react-native'];

/** What only these folders take from `react-native`. Only `platform` takes all of it. */
const wrapped = {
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
  const order = Object.keys(layers);
  const [own, other] = [file, target].map((path) => order.indexOf(path.split('/')[0]));
  if (other >= own) return;
  if (other >= 0)
    return `${order[own]} lies below ${order[other]}: move down what both need, or have it passed in from above.`;
  if (order[own] === 'platform') return;

  const taken = [...clause.matchAll(/(\w+)(?:\s+as\s+\w+)?\s*[,}]/g)].map(([, name]) => name);
  for (const [folder, names] of Object.entries(target === 'react-native' ? wrapped : {})) {
    const name = names.find((one) => taken.includes(one));
    if (name && !isUnder(file, folder)) return `Instead of its ${name}, use what src/${folder} offers.`;
  }
  const allows = (packages) => packages.some((name) => isUnder(target, name));
  if (allows([...forAllLayers, ...layers[order[own]]])) return;
  const users = order.filter((layer) => allows(layers[layer]));
  return users.length
    ? `Only ${users.join(' and ')} may: leave it to a module there.`
    : 'Only platform may: leave it to a module there, or name the layer that needs it in tools/conventions.mjs.';
}

/** "screens/catalogue/brands" for every file in that folder. */
const screenOf = (path) => /^screens\/[^/]+\/[^/]+/.exec(path)?.[0];

/** Each says what to do instead of a forbidden import. */
const rules = [
  checkLayers,
  (file, target, clause) =>
    !/^\s*type\b/.test(clause) &&
    /^screens\/.*View(\.\w+)?\.tsx$/.test(file) &&
    /^(core\/store|core\/actions|core\/order-method|api|services)(\/|$)/.test(target) &&
    'A view only renders: its container reads the store, its controller calls endpoints and services.',
  (file, target) =>
    screenOf(file) &&
    screenOf(target) &&
    screenOf(file) !== screenOf(target) &&
    screenOf(file) !== 'screens/system/development' &&
    'A screen opens another by its route name; what two screens need belongs in components.',
  (_file, target) =>
    /^(services(\/index)?|components\/helpers)$/.test(target) &&
    'Import the module itself: the index loads all the others with it.',
];

const imports = /(?:\b(?:import|export)\b([^;']*?)\bfrom\s*|\b(?:import|require)\s*\(?\s*)'([^']+)'/g;

const resolve = (file, name) =>
  name.startsWith('.') ? posix.join(posix.dirname(file), name) : name.replace(/^@\//, '');

const source = join(root, 'src');
const files = readdirSync(source, { recursive: true })
  .map((file) => file.replaceAll('\\', '/'))
  .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file));

for (const file of files) {
  const [, stem, extension] = /^(.*)\.web\.(tsx?)$/.exec(file) ?? [];
  const other = `${stem}.${extension === 'ts' ? 'tsx' : 'ts'}`;
  if (stem && files.includes(other)) {
    console.error(
      `src/${file} stands beside src/${other}\n  Give both the same extension: else the browser may get the phones' file.`,
    );
    process.exitCode = 1;
  }
  const text = readFileSync(join(source, file), 'utf8');
  if (text.includes('Date.parse(')) {
    console.error(`src/${file} calls Date.parse\n  Hermes reads only ISO forms with it: use dayjs.`);
    process.exitCode = 1;
  }
  for (const [, clause = '', name] of text.matchAll(imports)) {
    const remedy = rules.map((rule) => rule(file, resolve(file, name), clause)).find(Boolean);
    if (!remedy) continue;
    console.error(`src/${file} imports ${name}\n  ${remedy}`);
    process.exitCode = 1;
  }
}

// A route that a screen's stack lacks opens in another tab, from where the back button does not return.

const { navigators } = await tsImport('../src/core/routes/index.ts', import.meta.url);

/** Routes that a screen opens from some of its stacks only, and moves to another tab that are meant. */
const exceptions = {
  // A used coupon can neither be used nor given away.
  'screens/coupons/coupon-token-detail': ['CouponTokenDetail', 'ProductDetail'],
  // Only while signing in.
  'screens/membership/customer-ranks': ['Register', 'SmsAuthentication'],
  // After a checkout there is nothing to return to, and returns belong to the customer's orders.
  'screens/orders/order-detail': ['ReturnDetail', 'ReturnRequest'],
};

const routesOf = (navigator) => Object.entries(navigators[navigator].routes);
const isInStack = (navigator) =>
  navigators[navigator].kind === 'topTabs' ||
  (navigators[navigator].kind === 'stack' && !navigators[navigator].modal);

/** The routes on which a navigator can open, down to the screen. */
function entrancesOf(navigator) {
  const { initial, kind, routes } = navigators[navigator];
  const names = kind === 'topTabs' ? Object.keys(routes) : [initial ?? Object.keys(routes)[0]];
  return names.flatMap((name) => [name, ...(routes[name].holds ? entrancesOf(routes[name].holds) : [])]);
}

const openedBy = (navigator) =>
  routesOf(navigator).flatMap(([name, { holds }]) => [name, ...(holds ? entrancesOf(holds) : [])]);

const tabsAndModals = Object.keys(navigators).filter((name) => !isInStack(name));
const openAnywhere = new Set(tabsAndModals.flatMap(openedBy));

/** Whether a route opens within the present tab or modal, wherever the navigator is mounted. */
const isWithin = (navigator, route) =>
  openedBy(navigator).includes(route) ||
  Object.keys(navigators)
    .filter((name) => routesOf(name).some(([, { holds }]) => holds === navigator))
    .every((name) => isInStack(name) && isWithin(name, route));

const screens = readFileSync(join(source, 'navigation/screens.ts'), 'utf8');
const loaded = [
  ...screens.matchAll(/import \{ (\w+) \} from '@\/(screens\/[^']+)'/g),
  ...screens.matchAll(/(\w+): async \(\) =>\s*\(await import\('@\/(screens\/[^']+)'/g),
];

for (const file of files.filter(screenOf)) {
  const folder = screenOf(file);
  const own = loaded.filter(([, , path]) => path === folder).map(([, name]) => name);
  const stacks = Object.keys(navigators).filter(
    (name) => isInStack(name) && routesOf(name).some(([, { screen }]) => own.includes(screen)),
  );
  const text = readFileSync(join(source, file), 'utf8');
  for (const [, route] of text.matchAll(/\b(?:navigate|push|replace)\(\s*'(\w+)'/g)) {
    if (openAnywhere.has(route) || exceptions[folder]?.includes(route)) continue;
    const lacking = stacks.filter((name) => !isWithin(name, route));
    if (!lacking.length) continue;
    console.error(`src/${file} opens ${route}\n  Declare that route in ${lacking.join(' and ')} too.`);
    process.exitCode = 1;
  }
}

// A brand's team sees only there what it can set.

const page = readFileSync(join(root, 'docs/settings.md'), 'utf8');
const readIn = [
  ...[...settingsRead()].map(([name, file]) => [name, `src/${file}`]),
  ...buildSettings().map((name) => [name, 'src/core/config.ts']),
  ...themeVariables().map((name) => [name, 'src/theme']),
];
for (const [name, file] of readIn) {
  if (page.includes(`\`${name}\``)) continue;
  console.error(`${file} reads the setting ${name}\n  Describe it in docs/settings.md.`);
  process.exitCode = 1;
}

const { buildSettings: sampleSettings } = await tsImport('../shop-server/seed/settings.ts', import.meta.url);
const { readBuildSettings } = await tsImport('../src/core/build-settings.ts', import.meta.url);
const sample = [sampleSettings(), readBuildSettings({})];

const isTree = (value) => typeof value === 'object' && value !== null;
const holds = (tree, part) => {
  if (!isTree(part) || !isTree(tree)) return tree === part;
  return Array.isArray(part)
    ? part.every((entry) => Object.values(tree).some((one) => holds(one, entry)))
    : Object.entries(part).every(([name, value]) => holds(tree[name], value));
};
const occursIn = (tree, part) =>
  holds(tree, part) || (isTree(tree) && Object.values(tree).some((one) => occursIn(one, part)));

for (const [, example] of page.matchAll(/```json\n(.*?)```/gs)) {
  if (occursIn(sample, JSON.parse(example))) continue;
  console.error(`docs/settings.md shows what the sample shop no longer sets\n${example}`);
  process.exitCode = 1;
}
