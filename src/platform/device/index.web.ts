import Constants from 'expo-constants';
import { uuid } from '../random';
import { storage } from '../storage';
import type { Device } from './types';

const { name = '', version = '', extra } = Constants.expoConfig ?? {};

let id: Promise<string> | null = null;

const KEY = 'device-id';

/**
 * Returns the stored ID, or creates one. Together with a phone number, this ID signs the customer in, so it
 * is stored like the login token.
 */
async function loadId() {
  const storedId = await storage.credentials.get(KEY, { throwOnError: true }).catch(() => uuid());
  if (storedId) return storedId;
  // Earlier versions stored the ID unencrypted.
  const newId = (await storage.values.get(KEY)) ?? uuid();
  // If a private window cannot store the ID, every visit counts as a new device.
  await storage.credentials
    .set(KEY, newId)
    .then(() => storage.values.remove(KEY))
    .catch(() => {});
  return newId;
}

export const device: Device = {
  os: 'web',
  isPhysical: true,
  app: { name, version, build: extra?.build ?? '', bundleId: extra?.bundleId ?? '' },
  id() {
    id ??= loadId();
    return id;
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
