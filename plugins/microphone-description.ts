import { type ConfigPlugin, withInfoPlist } from 'expo/config-plugins';
import { permissions } from './permissions';

/**
 * Adds the description of the microphone permission, which the app never requests. The App Store requires one
 * for every permission that linked code could request, but the plugin of expo-camera removes it. Remove this
 * plugin once expo-camera links without its microphone code.
 */
export const withMicrophoneDescription: ConfigPlugin = (config) =>
  withInfoPlist(config, (ios) => {
    const { NSMicrophoneUsageDescription } = permissions.en;
    Object.assign(ios.modResults, { NSMicrophoneUsageDescription });
    return ios;
  });
