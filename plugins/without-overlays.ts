import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/**
 * Expo's template asks to draw over other applications for the developer menu, which only debug builds have. This can go
 * when only their manifest asks for it.
 */
export const withoutOverlays: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const { manifest } = android.modResults;
    manifest['uses-permission'] = manifest['uses-permission']?.filter(
      ({ $ }) => $['android:name'] !== 'android.permission.SYSTEM_ALERT_WINDOW',
    );
    return android;
  });
