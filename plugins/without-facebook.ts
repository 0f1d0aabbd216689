import { type ConfigPlugin, withPodfile } from 'expo/config-plugins';

/**
 * For a brand without Facebook's ids. Expo links its modules on iOS also where react-native.config.js keeps them out; this
 * can go when it no longer does.
 */
export const withoutFacebook: ConfigPlugin = (config) =>
  withPodfile(config, (ios) => {
    const { contents } = ios.modResults;
    const all = /use_expo_modules!$/m;
    const others = "use_expo_modules!(exclude: ['react-native-fbsdk-next', 'expo-tracking-transparency'])";
    if (contents.includes(others)) return ios;
    if (!all.test(contents)) {
      throw new Error('The template of the Podfile links Expo’s modules in another way than before');
    }
    ios.modResults.contents = contents.replace(all, others);
    return ios;
  });
