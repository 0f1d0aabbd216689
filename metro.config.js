const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A brand that copies the project gets .env.production with it.
const { EXPO_PUBLIC_APP_NAME: name = 'Lanvoy', EXPO_PUBLIC_ROLLBAR_CLIENT_ACCESS_TOKEN: token } = process.env;
if (name !== 'Lanvoy' && token === '5c0e9f3d7b2a4e1f8d6c0b9a7e3f2d14')
  // Xcode lists a line that begins like this among its warnings.
  console.warn(
    'warning: This application reports its errors to the sample’s account. Set EXPO_PUBLIC_ROLLBAR_CLIENT_ACCESS_TOKEN in .env.local; if it is empty, nothing is reported.',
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

// A module runs when it is first used and not when it is imported: a start needs few of them. What must act before it
// is used is called by src/app/App.tsx.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// The browser's barcode decoder is served with the application.
config.resolver.assetExts.push('wasm');

// Lighter browser replacements for libraries; each file says why. Add no more: each depends on a library's
// internals. The first may go once react-native-screens keeps the scroll positions of covered screens, the others
// when `npm run bench` shows the same figures without them. Those for react-native-web become needless as soon as
// the bundler leaves out unused exports.
const browserFiles = [
  { name: /^react-native-screens$/, file: 'src/navigation/frame/covered-screens.web.tsx' },
  { name: /^expo-image$/, file: 'src/platform/picture.web.tsx' },
  // Icons are rendered by src/theme/sprites.
  { name: /^\.\/Icon\.mjs$/, from: /lucide-react-native/ },
  // The stack takes all of it to look for one thing that phones no longer have, and does without.
  { name: /^react-native-web\/dist\/index$/, from: /@react-navigation.stack/ },
  // Only the one library that animates a list gets Animated's FlatList.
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
