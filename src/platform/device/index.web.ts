import Constants from 'expo-constants';
import { uuid } from '../random';
import { storage } from '../storage';
import type { Device } from './types';

const { name = '', version = '', extra } = Constants.expoConfig ?? {};

let id: Promise<string> | null = null;

async function storedId() {
  const stored = await storage.values.get('device-id');
  if (stored) return stored;
  const made = uuid();
  // A private window that stores nothing is a new device each time.
  await storage.values.set('device-id', made).catch(() => {});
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
