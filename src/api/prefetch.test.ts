import { Locale } from '@/core/locale';
import { getPrefetchedData, prefetch, takePrefetchedData } from './prefetch';

jest.useFakeTimers();

test('returns prefetched data only once, and only in the locale in which it was loaded', async () => {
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

test('passes on the failure of a pending prefetch, but ignores a prefetch that has already failed', async () => {
  const startFailingPrefetch = () => prefetch('home', () => Promise.reject('down')).catch(() => {});
  const pendingPrefetch = startFailingPrefetch();
  expect(getPrefetchedData('home')).toBeUndefined();
  await expect(takePrefetchedData('home')).rejects.toBe('down');
  await pendingPrefetch;
  await startFailingPrefetch();
  expect(await takePrefetchedData('home')).toBeUndefined();
});

test('discards prefetched data after ten seconds', async () => {
  await prefetch('home', async () => 'content');
  jest.advanceTimersByTime(10_000);
  expect(getPrefetchedData('home')).toBeUndefined();
});
