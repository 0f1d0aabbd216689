import { type ConfigPlugin, withAndroidStyles } from 'expo/config-plugins';

/**
 * Keeps native alerts and the calendar light, like the rest of the app. With the theme in Expo's template,
 * they would be dark in dark mode. Remove this plugin once Expo's configuration can set the theme and its
 * accent colour.
 * Don't override `android:isLightTheme`, which the light theme sets to true. Otherwise, web views would
 * request each page's dark style, and pages without their own background would show white text on white.
 */
export const withLightTheme: ConfigPlugin = (config) =>
  withAndroidStyles(config, (android) => {
    const theme = android.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme');
    if (!theme) throw new Error('Expo’s template for styles.xml has changed: cannot find the theme');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    theme.item = theme.item.filter(({ $ }) => $.name !== 'colorAccent');
    theme.item.push({ $: { name: 'colorAccent' }, _: '@color/colorPrimary' });
    return android;
  });
