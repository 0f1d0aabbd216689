import Constants from 'expo-constants';
import type { Device } from './types';

const { name = '', version = '', extra } = Constants.expoConfig ?? {};

export const device: Device = {
  os: 'web',
  isPhysical: true,
  app: { name, version, build: extra?.build ?? '', bundleId: extra?.bundleId ?? '' },
};
