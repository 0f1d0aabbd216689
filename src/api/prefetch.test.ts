import { Locale } from '@/core/locale';
import { getPrefetchedData, prefetch, takePrefetchedData } from './prefetch';

jest.useFakeTimers();

test('what was loaded ahead is handed over once, for the same language only', async () => {
  await prefetch('home', async () => 'content');
  await Locale.setLocale('zh-HK');
  expect([getPrefetchedData('home'), await takePrefetchedData('home')]).toEqual([undefined, undefined]);
  await Locale.setLocale('en-HK');
  expect(getPrefetchedData('home')).toBe('content');
  expect([await takePrefetchedData('home'), await takePrefetchedData('home')]).toEqual([
    'content',
    undefined,
  ]);
});

test('a load on its way is shared with its failure, and one that has failed is forgotten', async () => {
  const failing = () => prefetch('home', () => Promise.reject('down')).catch(() => {});
  const ahead = failing();
  expect(getPrefetchedData('home')).toBeUndefined();
  await expect(takePrefetchedData('home')).rejects.toBe('down');
  await ahead;
  await failing();
  expect(await takePrefetchedData('home')).toBeUndefined();
});

test('nothing is handed over that has become old', async () => {
  await prefetch('home', async () => 'content');
  jest.advanceTimersByTime(10_000);
  expect(getPrefetchedData('home')).toBeUndefined();
});
