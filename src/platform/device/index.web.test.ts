jest.unmock('.');

/** The page after a reload, with the browser's storage in the hands of the test. */
const load = (): { device: import('./types').Device; stored: Map<string, string> } => {
  jest.resetModules();
  return { device: require('.').device, stored: require('../storage/fake').storageFake.credentials };
};

it('makes an id once per installation', async () => {
  const first = load();
  const [id, again] = await Promise.all([first.device.id(), first.device.id()]);
  expect(again).toBe(id);
  expect([...first.stored.values()]).toEqual([id]);

  const later = load();
  for (const key of first.stored.keys()) later.stored.set(key, 'the kept id');
  expect(await later.device.id()).toBe('the kept id');
});

it('moves an id that lies in the clear among the secrets', async () => {
  const { device, stored } = load();
  const { values } = require('../storage/fake').storageFake;
  values.set('device-id', 'the old id');
  expect(await device.id()).toBe('the old id');
  expect([[...stored.values()], values.size]).toEqual([['the old id'], 0]);
});
