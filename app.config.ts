import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Lanvoy',
  slug: 'shop-app',
  version: '6.5.20',
  scheme: 'zorvik',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  platforms: ['ios', 'android', 'web'],
  ios: { bundleIdentifier: 'com.lanvoy.shop', buildNumber: '1' },
  android: { package: 'com.lanvoy.shop', versionCode: 1 },
  web: { bundler: 'metro', output: 'single' },
};

export default config;
