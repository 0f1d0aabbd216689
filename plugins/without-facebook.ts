import { type ConfigPlugin, withPodfile } from 'expo/config-plugins';

/**
 * Excludes Facebook's modules for brands without a Facebook app ID. On iOS, Expo links these modules even if
 * react-native.config.js excludes them. Remove this plugin once Expo respects that file.
 */
export const withoutFacebook: ConfigPlugin = (config) =>
  withPodfile(config, (ios) => {
    const { contents } = ios.modResults;
    const allModulesPattern = /use_expo_modules!$/m;
    const modulesWithoutFacebook =
      "use_expo_modules!(exclude: ['react-native-fbsdk-next', 'expo-tracking-transparency'])";
    if (contents.includes(modulesWithoutFacebook)) return ios;
    if (!allModulesPattern.test(contents)) {
      throw new Error('Expo’s template for the Podfile has changed: cannot find where it links the modules');
    }
    ios.modResults.contents = contents.replace(allModulesPattern, modulesWithoutFacebook);
    return ios;
  });
