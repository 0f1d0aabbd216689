import { type ConfigPlugin, withInfoPlist } from 'expo/config-plugins';
import { permissions } from './permissions';

/**
 * The App Store wants a text for every permission that linked code could ask for. The plugins of expo-camera and
 * expo-location remove these two, which the application never asks for. This can go when they link without that code.
 */
export const withUnusedPermissions: ConfigPlugin = (config) =>
  withInfoPlist(config, (ios) => {
    const { NSMicrophoneUsageDescription, NSMotionUsageDescription } = permissions.en;
    Object.assign(ios.modResults, { NSMicrophoneUsageDescription, NSMotionUsageDescription });
    return ios;
  });
