import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/**
 * Android 16 turns the application on tablets, although it asks to stay upright, and its pictures then fill more than the
 * screen. The system takes notice of this wish only up to target 37, so the pages must fit a tablet on its side by then.
 */
export const withUprightTablets: ConfigPlugin = (config) =>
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
