jest.unmock('.');

/**
 * Loads the module as after a page reload. Also returns the stored credentials, which the test can change.
 */
const loadDevice = (): { device: import('./types').Device; credentials: Map<string, string> } => {
  jest.resetModules();
  return { device: require('.').device, credentials: require('../storage/fake').storageFake.credentials };
};

it('creates the device ID only once, and reuses it on the next visit', async () => {
  const firstVisit = loadDevice();
  const [id, sameId] = await Promise.all([firstVisit.device.id(), firstVisit.device.id()]);
  expect(sameId).toBe(id);
  expect([...firstVisit.credentials.values()]).toEqual([id]);

  const nextVisit = loadDevice();
  for (const key of firstVisit.credentials.keys()) nextVisit.credentials.set(key, 'the kept id');
  expect(await nextVisit.device.id()).toBe('the kept id');
});

it('moves a device ID from unencrypted storage to the credentials', async () => {
  const { device, credentials } = loadDevice();
  const { values } = require('../storage/fake').storageFake;
  values.set('device-id', 'the old id');
  expect(await device.id()).toBe('the old id');
  expect([[...credentials.values()], values.size]).toEqual([['the old id'], 0]);
});
