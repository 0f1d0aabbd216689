import { Locale } from '@/core/locale';
import { dateTime, formatPeriod } from './dates';

jest.mock('@/core/config', () => {
  const actual = jest.requireActual('@/core/config');
  return {
    ...actual,
    __CONF__: {
      ...actual.__CONF__,
      'DATETIME_FORMAT.ORDER.ZH-HK': { date: 'M月D日', separator: ' ', time: 'HH:mm' },
      'DATETIME_FORMAT.ORDER.DEFAULT': { date: 'D MMM', separator: ', ', time: 'HH:mm' },
    },
  };
});

afterEach(() => Locale.setLocale('en-HK'));

test.each([
  ['12M', '12 months'],
  ['1y', '1 year'],
  ['30m', '30 minutes'],
  ['3x', '3x'],
  ['soon', 'soon'],
  ['', null],
  [undefined, null],
])('formats the period %j as %j', (period, text) => {
  expect(formatPeriod(period)).toBe(text);
});

test("formats a period in the customer's language", async () => {
  await Locale.setLocale('zh-HK');
  expect(formatPeriod('6M')).toBe('6 個月');
});

test('reads the date format for the given key and locale from the build settings', async () => {
  const date = '2025-03-01T09:30:00';
  expect(dateTime.format(date, { key: 'ORDER' })).toBe('1 Mar, 09:30');
  expect(dateTime.format(date, { key: 'ORDER', with_time: false })).toBe('1 Mar');
  expect(dateTime.format(date, { key: 'ORDER', with_date: false })).toBe('09:30');
  expect(dateTime.format(date)).toBe('');
  expect(dateTime.format(undefined, { key: 'ORDER' })).toBe('');
  await Locale.setLocale('zh-HK');
  expect(dateTime.format(date, { key: 'ORDER' })).toBe('3月1日 09:30');
});

test('describes how long ago a date was', () => {
  expect(dateTime.day_ago(Date.now() - 3 * 24 * 3600_000)).toBe('3 days ago');
});
