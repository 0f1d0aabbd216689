import type { Device } from './types';

const initial = (): Device => ({
  os: 'ios',
  isPhysical: true,
  app: { name: 'Lanvoy', version: '6.5.20', build: '120', bundleId: 'com.lanvoy.shop' },
});

export const device = initial();

/** A test writes into `device` what this phone is to be. */
export const deviceFake = {
  reset: () => Object.assign(device, initial()),
};
