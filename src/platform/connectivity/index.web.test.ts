import { connectivity } from '.';

jest.unmock('.');

it('notifies listeners of connection changes in the order in which they subscribed', async () => {
  const reports: unknown[] = [];
  const unsubscribers = ['first', 'second'].map((name) =>
    connectivity.onChange((isConnected) => reports.push([name, isConnected])),
  );
  expect(reports).toEqual([]);
  jest.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  window.dispatchEvent(new Event('offline'));
  expect(await connectivity.query()).toBe(false);
  unsubscribers[0]!();
  window.dispatchEvent(new Event('online'));
  unsubscribers[1]!();
  window.dispatchEvent(new Event('offline'));
  expect(reports).toEqual([
    ['first', false],
    ['second', false],
    ['second', true],
  ]);
});
