/*
 * Checks that the shared `dayjs` formats and parses dates in the selected language.
 * `Locale.setLocale` notifies `defineDateLocale`, which installs the new names and formats, so it
 * must be awaited before localised dates are created.
 */
import { dayjs } from './dates';
import { Locale } from './locale';

test('formats dates in the current language', async () => {
  const date = dayjs('2025-03-05T09:05:00');
  expect(date.format('dddd D MMM, Do, L LT')).toBe('Wednesday 5 Mar, 5th, 05/03/2025 9:05 AM');

  await Locale.setLocale('zh-CN');
  // A dayjs object keeps the locale it was created with, so `date` would still format in English
  // here.
  const localisedDate = dayjs('2025-03-05T09:05:00');
  expect(localisedDate.format('dddd LL, Do')).toBe('星期三 2025年3月5日, 5日');
  expect(localisedDate.format('l llll')).toBe('2025年3月5日 2025年3月5日星期三 09:05');
  expect(dayjs.duration(3, 'days').humanize(true)).toBe('3 天内');
  expect(localisedDate.locale('en').format('dddd')).toBe('Wednesday');
});

test.each(['en-HK', 'zh-HK'])('parses English and localised times if the language is %s', async (locale) => {
  await Locale.setLocale(locale);
  const hours = ['12:00 AM', '9:05 AM', '12:00 PM', '3:05 PM'].map((text) =>
    dayjs(text, 'h:mm A').format('HH:mm'),
  );
  expect(hours).toEqual(['00:00', '09:05', '12:00', '15:05']);
  for (const time of ['00:00', '09:05', '12:00', '15:05']) {
    const formattedTime = dayjs(`2025-03-05T${time}`).format('LT');
    expect(dayjs(formattedTime, 'LT').format('HH:mm')).toBe(time);
    // Strict parsing formats the result again and compares it with the input.
    expect(dayjs(formattedTime, 'LT', true).isValid()).toBe(true);
  }
});
