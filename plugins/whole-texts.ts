import { AndroidConfig, type ConfigPlugin, withAndroidStyles } from 'expo/config-plugins';

/**
 * React Native measures texts by the advance of their letters, while Android 15 breaks lines by the outline and so drops
 * the last word of a text that just fits. This can go with React Native 0.88, which sets the same for its texts.
 */
export const withWholeTexts: ConfigPlugin = (config) =>
  withAndroidStyles(config, (android) => {
    android.modResults = AndroidConfig.Styles.assignStylesValue(android.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:useBoundsForWidth',
      value: 'false',
    });
    return android;
  });
