import { type ConfigPlugin, withAndroidStyles } from 'expo/config-plugins';

/**
 * Keeps native alerts and the calendar light, like the rest of the app. With the theme of Expo's template,
 * they would be dark in dark mode. Remove this plugin once Expo's configuration can set the theme and its
 * accent colour.
 * The light theme also sets `android:isLightTheme`, which has to stay true. Otherwise web views request the
 * dark style of each page, and pages without their own background show white text on white.
 */
export const withLightTheme: ConfigPlugin = (config) =>
  withAndroidStyles(config, (android) => {
    const theme = android.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme');
    if (!theme) throw new Error('The template of styles.xml has changed: cannot find the theme');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    theme.item = theme.item.filter(({ $ }) => $.name !== 'colorAccent');
    theme.item.push({ $: { name: 'colorAccent' }, _: '@color/colorPrimary' });
    return android;
  });
