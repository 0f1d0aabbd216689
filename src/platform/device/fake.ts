import type { Device, DeviceFacts } from './types';

const initial = () => ({
  os: 'ios' as Device['os'],
  isPhysical: true,
  app: { name: 'Lanvoy', version: '6.5.20', build: '120', bundleId: 'com.lanvoy.shop' },
});

const answers = () => ({
  id: 'device-1',
  userAgent: 'Test',
  carrierCountry: null as string | null,
  facts: {} as DeviceFacts,
});

/** A test writes into `device` and `deviceFake` what this phone is to be. */
export const deviceFake = {
  ...answers(),
  reset() {
    Object.assign(device, initial());
    Object.assign(deviceFake, answers());
  },
};

export const device: Device = {
  ...initial(),
  id: async () => deviceFake.id,
  userAgent: async () => deviceFake.userAgent,
  carrierCountry: async () => deviceFake.carrierCountry,
  facts: () => deviceFake.facts,
};
