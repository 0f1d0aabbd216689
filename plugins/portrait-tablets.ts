import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/**
 * Keeps the app in portrait mode on Android tablets. Otherwise, Android 16 ignores the app's orientation
 * there, and images become larger than the screen. Android ignores the property below from target SDK 37 on,
 * so all pages must fit tablets in landscape mode by then.
 */
export const withPortraitTablets: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const property = {
      $: {
        'android:name': 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY',
        'android:value': 'true',
      },
    };
    Object.assign(android.modResults.manifest.application![0]!, { property: [property] });
    return android;
  });
