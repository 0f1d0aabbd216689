import { type ConfigPlugin, withInfoPlist } from 'expo/config-plugins';
import { permissions } from './permissions';

/**
 * The App Store wants a text for every permission that linked code could ask for. The plugin of expo-camera removes
 * this one, which the application never asks for. This can go when that library links without the code for it.
 */
export const withUnusedPermissions: ConfigPlugin = (config) =>
  withInfoPlist(config, (ios) => {
    const { NSMicrophoneUsageDescription } = permissions.en;
    Object.assign(ios.modResults, { NSMicrophoneUsageDescription });
    return ios;
  });
