const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Brands that copy the project also get `.env.production`, which contains the sample's token.
const { EXPO_PUBLIC_APP_NAME: name = 'Lanvoy', EXPO_PUBLIC_ROLLBAR_CLIENT_ACCESS_TOKEN: token } = process.env;
if (name !== 'Lanvoy' && token === '5c0e9f3d7b2a4e1f8d6c0b9a7e3f2d14')
  // Xcode lists lines that start with "warning:" among its warnings.
  console.warn(
    'warning: This app reports its errors to the sample’s account. Set EXPO_PUBLIC_ROLLBAR_CLIENT_ACCESS_TOKEN in .env.local. An empty value turns error reports off.',
  );

// The bundler inlines the build settings and the Expo configuration into its cached files, so they must be
// part of the cache key.
const settings = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_') && name !== 'EXPO_PUBLIC_PROJECT_ROOT')
  .sort();
const key = createHash('sha256').update(JSON.stringify(settings));
for (const file of ['app.config.ts', 'plugins/permissions.ts', 'src/core/build-settings.ts'])
  key.update(readFileSync(`${__dirname}/${file}`));
config.cacheVersion = key.digest('hex');

// Run each module when it is first used instead of when it is imported, because the app needs few modules on
// launch. src/app/App.tsx calls whatever has to run earlier.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Include the browser's barcode decoder, a WebAssembly file, in the app.
config.resolver.assetExts.push('wasm');

// Lighter replacements for libraries in browsers. Each file explains why it exists. Add no more, because each
// depends on a library's internals. Remove the first once react-native-screens keeps the scroll positions of
// covered screens, and the others once `npm run bench` shows the same results without them. Those for
// react-native-web are no longer needed once the bundler removes unused exports.
const browserFiles = [
  { name: /^react-native-screens$/, file: 'src/navigation/frame/covered-screens.web.tsx' },
  { name: /^expo-image$/, file: 'src/platform/picture.web.tsx' },
  // src/theme/sprites renders the icons instead.
  { name: /^\.\/Icon\.mjs$/, from: /lucide-react-native/ },
  // The stack imports the whole library to check for a feature that phones no longer have. It works without
  // the library.
  { name: /^react-native-web\/dist\/index$/, from: /@react-navigation.stack/ },
  // Exclude Animated's lists, except for react-native-tab-view, which animates a FlatList.
  { name: /^\.\/components\/Animated(Flat|Section)List$/, from: /react-native-web/ },
  {
    name: /^react-native-web\/dist\/exports\/Animated$/,
    from: /react-native-tab-view/,
    file: 'src/platform/animated-with-list.web.ts',
  },
];
config.resolver.resolveRequest = (context, name, platform) => {
  const rule =
    platform === 'web' &&
    browserFiles.find((one) => one.name.test(name) && (!one.from || one.from.test(context.originModulePath)));
  if (!rule) return context.resolveRequest(context, name, platform);
  return rule.file ? { type: 'sourceFile', filePath: `${__dirname}/${rule.file}` } : { type: 'empty' };
};

module.exports = config;
