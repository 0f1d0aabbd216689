import { writeFileSync } from 'node:fs';
import { type ConfigPlugin, IOSConfig, withDangerousMod } from 'expo/config-plugins';

/**
 * Configures Firebase before React Native starts. The Firebase library should do this, but version 26 no
 * longer finds the right line in Expo's template (invertase/react-native-firebase#9331). Version 27 does, but
 * it requires dynamic frameworks. Remove this plugin when updating to version 27.
 */
export const withFirebaseSetup: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'ios',
    (ios) => {
      const { path, contents } = IOSConfig.Paths.getAppDelegate(ios.modRequest.projectRoot);
      if (contents.includes('FirebaseApp.configure()')) return ios;
      const returnLine =
        '    return super.application(application, didFinishLaunchingWithOptions: launchOptions)\n';
      if (!contents.includes(returnLine)) {
        throw new Error(
          'Expo’s template for AppDelegate.swift has changed: cannot find where it launches the app',
        );
      }
      writeFileSync(path, contents.replace(returnLine, `    FirebaseApp.configure()\n${returnLine}`));
      return ios;
    },
  ]);
