import { type ConfigPlugin, withAndroidStyles } from 'expo/config-plugins';

/**
 * The colours of alerts and the calendar. With the day-and-night theme of Expo's template they would be dark above a light
 * application. This can go when Expo's configuration sets the theme and its accent.
 *
 * The light theme also sets `android:isLightTheme`, which has to stay true: otherwise web views ask every page for its dark
 * style, and one without a background of its own shows white text on white.
 */
export const withLightTheme: ConfigPlugin = (config) =>
  withAndroidStyles(config, (android) => {
    const theme = android.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme');
    if (!theme) throw new Error('The template of styles.xml names the theme in another way than before');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    theme.item = theme.item.filter(({ $ }) => $.name !== 'colorAccent');
    theme.item.push({ $: { name: 'colorAccent' }, _: '@color/colorPrimary' });
    return android;
  });
