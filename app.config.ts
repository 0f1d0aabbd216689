import 'tsx/cjs';
import type { ExpoConfig } from 'expo/config';
import { readBuildSettings } from './src/core/build-settings';

const settings = readBuildSettings(process.env);

const version = '6.5.20';
const build = 1;
const bundleId = 'com.lanvoy.shop';

const config: ExpoConfig = {
  name: settings.APP_NAME,
  slug: 'shop-app',
  version,
  scheme: settings.LAUNCH_SCHEME,
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  platforms: ['ios', 'android', 'web'],
  ios: { bundleIdentifier: bundleId, buildNumber: String(build) },
  android: { package: bundleId, versionCode: build },
  web: { bundler: 'metro', output: 'single' },
  // A browser is told nothing of the two entries above.
  extra: { build: String(build), bundleId },
};

export default config;
