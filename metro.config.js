const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Warn brands that still use the sample shop's token for error reports. They copied it with the project's
// `.env.production`.
const { EXPO_PUBLIC_APP_NAME: name = 'Lanvoy', EXPO_PUBLIC_ROLLBAR_CLIENT_ACCESS_TOKEN: token } = process.env;
if (name !== 'Lanvoy' && token === '5c0e9f3d7b2a4e1f8d6c0b9a7e3f2d14')
  // Start with "warning:", so that Xcode lists the message among its warnings.
  console.warn(
    'warning: This app reports its errors to the sample shop’s account. Set EXPO_PUBLIC_ROLLBAR_CLIENT_ACCESS_TOKEN in .env.local. An empty value turns off error reports.',
  );

// The bundler inlines the build settings and the Expo configuration into its cached files, so they must be
// part of the cache key.
const settings = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_') && name !== 'EXPO_PUBLIC_PROJECT_ROOT')
  .sort();
const cacheKeyHash = createHash('sha256').update(JSON.stringify(settings));
for (const file of ['app.config.ts', 'plugins/permissions.ts', 'src/core/build-settings.ts'])
  cacheKeyHash.update(readFileSync(join(__dirname, file)));
config.cacheVersion = cacheKeyHash.digest('hex');

// Run each module when it is first used instead of when it is imported, because the app needs few modules on
// launch. Code that must run before the first render therefore has to be called in src/app/App.tsx.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Bundle WebAssembly files, because the barcode decoder for browsers needs one.
config.resolver.assetExts.push('wasm');

// Library modules that are replaced in browsers, most of them because of their size. Each replacement file
// explains why it exists. Don't replace more modules, because replacements depend on the libraries'
// internals.
// Remove the first replacement once react-native-screens keeps the scroll positions of covered screens.
// Remove the others once `npm run bench` shows the same results without them. The replacements for
// react-native-web will be unnecessary once the bundler removes unused exports.
const browserReplacements = [
  { name: /^react-native-screens$/, file: 'src/navigation/frame/covered-screens.web.tsx' },
  { name: /^expo-image$/, file: 'src/platform/picture.web.tsx' },
  // Exclude the library's icon component, because src/theme/sprites renders the icons instead.
  { name: /^\.\/Icon\.mjs$/, from: /lucide-react-native/ },
  // Exclude this import, which loads all of react-native-web. The stack navigator only looks for
  // `InteractionManager` there, and works without it.
  { name: /^react-native-web\/dist\/index$/, from: /@react-navigation.stack/ },
  // Exclude the list components of `Animated`. Only react-native-tab-view needs one of them, so that library
  // gets its own version of `Animated`.
  { name: /^\.\/components\/Animated(Flat|Section)List$/, from: /react-native-web/ },
  {
    name: /^react-native-web\/dist\/exports\/Animated$/,
    from: /react-native-tab-view/,
    file: 'src/platform/animated-with-list.web.ts',
  },
];
config.resolver.resolveRequest = (context, name, platform) => {
  const replacement =
    platform === 'web' &&
    browserReplacements.find(
      (item) => item.name.test(name) && (!item.from || item.from.test(context.originModulePath)),
    );
  if (!replacement) return context.resolveRequest(context, name, platform);
  return replacement.file
    ? { type: 'sourceFile', filePath: join(__dirname, replacement.file) }
    : { type: 'empty' };
};

module.exports = config;
