import { runInThisContext } from 'node:vm';

// Tests see a copy of the environment, which does not move their clocks.
const environment = runInThisContext('process.env') as Record<string, string | undefined>;
const initial = environment.TZ;

/** Takes the device to a zone such as "Asia/Tokyo", and home after the tests of the file. */
export function setDeviceTimeZone(zone: string) {
  environment.TZ = zone;
}

afterAll(() => {
  if (initial === undefined) delete environment.TZ;
  else environment.TZ = initial;
});
