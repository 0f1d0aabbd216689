import Constants from 'expo-constants';
import { uuid } from '../random';
import { storage } from '../storage';
import type { Device } from './types';

const { name = '', version = '', extra } = Constants.expoConfig ?? {};

let idPromise: Promise<string> | null = null;

const ID_KEY = 'device-id';

/**
 * Returns the stored device ID, or creates one. The ID is stored with the credentials, because the ID and the
 * customer's phone number are enough to sign in.
 */
async function loadId() {
  const storedId = await storage.credentials.get(ID_KEY, { throwOnError: true }).catch(() => uuid());
  if (storedId) return storedId;
  // Reuse the ID from earlier versions, which stored it unencrypted.
  const deviceId = (await storage.values.get(ID_KEY)) ?? uuid();
  // Ignore errors. If a private window cannot store the ID, every visit counts as a new device.
  await storage.credentials
    .set(ID_KEY, deviceId)
    .then(() => storage.values.remove(ID_KEY))
    .catch(() => {});
  return deviceId;
}

export const device: Device = {
  os: 'web',
  isPhysical: true,
  app: { name, version, build: extra?.build ?? '', bundleId: extra?.bundleId ?? '' },
  id() {
    idPromise ??= loadId();
    return idPromise;
  },
  userAgent: async () => navigator.userAgent,
  carrierCountry: async () => null,
  facts() {
    const { locale, calendar, timeZone } = Intl.DateTimeFormat().resolvedOptions();
    const { hourCycle } = Intl.DateTimeFormat(undefined, { hour: 'numeric' }).resolvedOptions();
    return {
      osName: navigator.platform || undefined,
      locales: [...navigator.languages],
      country: new Intl.Locale(locale).region,
      calendar,
      timeZone,
      uses24HourClock: hourCycle?.startsWith('h2'),
    };
  },
};
