import type { Device, DeviceFacts } from './types';

const createDeviceValues = () => ({
  os: 'ios' as Device['os'],
  isPhysical: true,
  app: { name: 'Lanvoy', version: '6.5.20', build: '120', bundleId: 'com.lanvoy.shop' },
});

const createMethodResults = () => ({
  id: 'device-1',
  userAgent: 'Test',
  carrierCountry: null as string | null,
  facts: {} as DeviceFacts,
});

/** Tests change `device` and `deviceFake` to simulate another phone. */
export const deviceFake = {
  ...createMethodResults(),
  reset() {
    Object.assign(device, createDeviceValues());
    Object.assign(deviceFake, createMethodResults());
  },
};

export const device: Device = {
  ...createDeviceValues(),
  id: async () => deviceFake.id,
  userAgent: async () => deviceFake.userAgent,
  carrierCountry: async () => deviceFake.carrierCountry,
  facts: () => deviceFake.facts,
};
