import { restartInPlace, savedBackStack } from '.';

jest.unmock('.');
const mockReload = jest.fn(async () => {});
jest.mock('expo', () => ({ reloadAppAsync: () => mockReload() }));

test('saves the link for the restarted app, and removes it if the restart fails', async () => {
  await restartInPlace('shop://cart');
  expect(await savedBackStack.take()).toEqual(['shop://cart']);
  // Simulate a failed restart, which happens if Android has closed the activity in the meantime.
  mockReload.mockRejectedValue(new Error('There is no activity.'));
  await expect(restartInPlace('shop://cart')).rejects.toThrow();
  expect(await savedBackStack.take()).toEqual([]);
});
