import { restartInPlace, savedBackStack } from '.';

jest.unmock('.');
const mockReload = jest.fn(async () => {});
jest.mock('expo', () => ({ reloadAppAsync: () => mockReload() }));

test('only a restart that happens leaves a link for the next start', async () => {
  await restartInPlace('shop://cart');
  expect(await savedBackStack.take()).toEqual(['shop://cart']);
  // Android has closed the application meanwhile.
  mockReload.mockRejectedValue(new Error('There is no activity.'));
  await expect(restartInPlace('shop://cart')).rejects.toThrow();
  expect(await savedBackStack.take()).toEqual([]);
});
