import { type ConfigPlugin, withInfoPlist } from 'expo/config-plugins';
import { permissionDescriptions } from './permissions';

/**
 * Adds a description for the microphone permission, which the app never requests. The App Store requires a
 * description for every permission that linked code could request, but expo-camera's plugin removes this one.
 * Remove this plugin once expo-camera can be linked without its microphone code.
 */
export const withMicrophoneDescription: ConfigPlugin = (config) =>
  withInfoPlist(config, (ios) => {
    const { NSMicrophoneUsageDescription } = permissionDescriptions.en;
    Object.assign(ios.modResults, { NSMicrophoneUsageDescription });
    return ios;
  });
