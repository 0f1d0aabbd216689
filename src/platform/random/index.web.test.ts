import { uuid } from '.';

jest.unmock('.');

it('creates unique version 4 UUIDs without `crypto.randomUUID`', () => {
  const uuids = Array.from({ length: 500 }, uuid);
  expect(new Set(uuids).size).toBe(500);
  for (const id of uuids)
    expect(id).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/);
});
