import { type ConfigPlugin, withAndroidStyles } from 'expo/config-plugins';

/**
 * The colours of alerts and the calendar. With the day-and-night theme of Expo's template they would be dark above a light
 * application. This can go when Expo's configuration sets the theme and its accent.
 *
 * The "expanded" dark theme of Android 16 inverts whatever calls itself light, also the member's code, which many tills
 * then cannot read. So the theme does not say that it is.
 */
export const withLightTheme: ConfigPlugin = (config) =>
  withAndroidStyles(config, (android) => {
    const theme = android.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme');
    if (!theme) throw new Error('The template of styles.xml names the theme in another way than before');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    theme.item = theme.item.filter(({ $ }) => $.name !== 'colorAccent');
    theme.item.push(
      { $: { name: 'colorAccent' }, _: '@color/colorPrimary' },
      { $: { name: 'android:isLightTheme' }, _: 'false' },
    );
    return android;
  });
