import { runInThisContext } from 'node:vm';

// Jest gives tests a copy of `process.env`. Use the original, since the copy does not affect the time zone.
const environment = runInThisContext('process.env') as Record<string, string | undefined>;
const initialTimeZone = environment.TZ;

/** Sets the device's time zone, such as "Asia/Tokyo", until all tests in the file have finished. */
export function setDeviceTimeZone(zone: string) {
  environment.TZ = zone;
}

afterAll(() => {
  if (initialTimeZone === undefined) delete environment.TZ;
  else environment.TZ = initialTimeZone;
});
