import { uuid } from '.';

jest.unmock('.');

it('makes different version 4 identifiers without `crypto.randomUUID`', () => {
  const made = Array.from({ length: 500 }, uuid);
  expect(new Set(made).size).toBe(500);
  for (const one of made)
    expect(one).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/);
});
