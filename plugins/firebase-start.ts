import { writeFileSync } from 'node:fs';
import { type ConfigPlugin, IOSConfig, withDangerousMod } from 'expo/config-plugins';

/**
 * Firebase has to be configured before React Native starts, and version 26 of its library no longer finds the place in
 * Expo's template (invertase/react-native-firebase#9331). Version 27 does, but it links only with dynamic frameworks. This
 * can go with the update to that version.
 */
export const withFirebaseStart: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'ios',
    (ios) => {
      const { path, contents } = IOSConfig.Paths.getAppDelegate(ios.modRequest.projectRoot);
      if (contents.includes('FirebaseApp.configure()')) return ios;
      const end = '    return super.application(application, didFinishLaunchingWithOptions: launchOptions)\n';
      if (!contents.includes(end)) {
        throw new Error(
          'The template of AppDelegate.swift starts the application in another way than before',
        );
      }
      writeFileSync(path, contents.replace(end, `    FirebaseApp.configure()\n${end}`));
      return ios;
    },
  ]);
