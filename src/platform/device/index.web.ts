import Constants from 'expo-constants';
import { uuid } from '../random';
import { storage } from '../storage';
import type { Device } from './types';

const { name = '', version = '', extra } = Constants.expoConfig ?? {};

let id: Promise<string> | null = null;

const KEY = 'device-id';

/** Together with a phone number the id signs its owner in, so it is stored like the login token. */
async function storedId() {
  const stored = await storage.credentials.get(KEY, { orFail: true }).catch(() => uuid());
  if (stored) return stored;
  // Earlier versions kept it in the clear.
  const made = (await storage.values.get(KEY)) ?? uuid();
  // A private window that stores nothing is a new device each time.
  await storage.credentials
    .set(KEY, made)
    .then(() => storage.values.remove(KEY))
    .catch(() => {});
  return made;
}

export const device: Device = {
  os: 'web',
  isPhysical: true,
  app: { name, version, build: extra?.build ?? '', bundleId: extra?.bundleId ?? '' },
  id() {
    id ??= storedId();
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
