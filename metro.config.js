const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The bundler writes the build settings and the application's configuration into the files it remembers.
// Without them in the key, a bundle for another brand or server would come out with the old ones.
const settings = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_') && name !== 'EXPO_PUBLIC_PROJECT_ROOT')
  .sort();
const key = createHash('sha256').update(JSON.stringify(settings));
for (const file of ['app.config.ts', 'src/core/build-settings.ts'])
  key.update(readFileSync(`${__dirname}/${file}`));
config.cacheVersion = key.digest('hex');

// See there.
const coveredScreens = `${__dirname}/src/navigation/frame/covered-screens.web.tsx`;
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && name === 'react-native-screens'
    ? { type: 'sourceFile', filePath: coveredScreens }
    : context.resolveRequest(context, name, platform);

module.exports = config;
