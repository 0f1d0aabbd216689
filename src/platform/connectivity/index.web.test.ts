import { connectivity } from '.';

jest.unmock('.');

it('reports changes in the order of subscription, and nothing before one', async () => {
  const heard: unknown[] = [];
  const stops = ['first', 'second'].map((name) =>
    connectivity.onChange((connected) => heard.push([name, connected])),
  );
  expect(heard).toEqual([]);
  jest.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  window.dispatchEvent(new Event('offline'));
  expect(await connectivity.query()).toBe(false);
  stops[0]!();
  window.dispatchEvent(new Event('online'));
  stops[1]!();
  window.dispatchEvent(new Event('offline'));
  expect(heard).toEqual([
    ['first', false],
    ['second', false],
    ['second', true],
  ]);
});
