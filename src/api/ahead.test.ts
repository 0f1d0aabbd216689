/*
 * Checks the store for content loaded ahead: what it keeps per language, how often it hands it
 * over, what it does with a failure and when content expires. The tests share the key "home", so
 * each must leave nothing behind for the next.
 */
import { Locale } from '@/core/locale';
import { arrivedAhead, loadAhead, takeAhead } from './ahead';

jest.useFakeTimers();

test('what was loaded ahead is handed over once, for the same language only', async () => {
  await loadAhead('home', async () => 'content');
  await Locale.setLocale('zh-HK');
  // Looking under another language returns nothing, but must not discard the entry, which is read
  // below.
  expect([arrivedAhead('home'), await takeAhead('home')]).toEqual([undefined, undefined]);
  await Locale.setLocale('en-HK');
  expect(arrivedAhead('home')).toBe('content');
  expect([await takeAhead('home'), await takeAhead('home')]).toEqual(['content', undefined]);
});

test('a load on its way is shared with its failure, and one that has failed is forgotten', async () => {
  const failing = () => loadAhead('home', () => Promise.reject('down')).catch(() => {});
  const ahead = failing();
  expect(arrivedAhead('home')).toBeUndefined();
  await expect(takeAhead('home')).rejects.toBe('down');
  await ahead;
  // This failure is awaited before anything takes it, so the next call must find nothing instead
  // of rejecting.
  await failing();
  expect(await takeAhead('home')).toBeUndefined();
});

test('nothing is handed over that has become old', async () => {
  await loadAhead('home', async () => 'content');
  jest.advanceTimersByTime(10_000);
  expect(arrivedAhead('home')).toBeUndefined();
});
