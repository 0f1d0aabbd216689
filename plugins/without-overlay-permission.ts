import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/**
 * Removes the permission to draw over other apps. Expo's template requests it for the developer menu, which
 * only debug builds have. Remove this plugin once only the debug manifest requests it.
 */
export const withoutOverlayPermission: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const { manifest } = android.modResults;
    manifest['uses-permission'] = manifest['uses-permission']?.filter(
      ({ $ }) => $['android:name'] !== 'android.permission.SYSTEM_ALERT_WINDOW',
    );
    return android;
  });
