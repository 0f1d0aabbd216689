import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import calendar from 'dayjs/plugin/calendar';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import duration from 'dayjs/plugin/duration';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import utc from 'dayjs/plugin/utc';
import { Locale, t } from './locale';
import type { Json } from './records';

dayjs.extend(advancedFormat);
dayjs.extend(calendar);
dayjs.extend(customParseFormat);
dayjs.extend(duration);
dayjs.extend(localizedFormat);
dayjs.extend(relativeTime);
dayjs.extend(utc);

// The library misreads localised words for AM and PM, so texts are parsed with the English ones.
dayjs.extend((_, { prototype }: { prototype: Json }) => {
  const parse = prototype.parse;
  prototype.parse = function (config: { date: unknown }) {
    const locale = this.$locale();
    const { meridiem } = locale;
    locale.meridiem = undefined;
    if (meridiem && typeof config.date === 'string') {
      config.date = config.date.replace(meridiem(9), 'AM').replace(meridiem(21), 'PM');
    }
    try {
      parse.call(this, config);
    } finally {
      locale.meridiem = meridiem;
    }
  };
});

export { dayjs };

const FORMATS = ['LT', 'LTS', 'L', 'LL', 'LLL', 'LLLL', 'l', 'll', 'lll', 'llll'] as const;
const CALENDAR = ['sameDay', 'nextDay', 'nextWeek', 'lastDay', 'lastWeek', 'sameElse'] as const;
const RELATIVE = [
  'future',
  'past',
  's',
  'ss',
  'm',
  'mm',
  'h',
  'hh',
  'd',
  'dd',
  'M',
  'MM',
  'y',
  'yy',
] as const;

/** Formats all dates with the date texts of the current language. */
function defineDateLocale() {
  // In a browser the translation table may still be loading.
  if (!Locale.keyExists('ui.moment')) return;
  const separator = t('ui.moment.arraySplitChar');
  const names = (list: 'months' | 'monthsShort' | 'weekdays' | 'weekdaysShort' | 'weekdaysMin') =>
    t(`ui.moment.${list}`).split(separator);
  const name = Locale.currentLocale().toLowerCase();
  const locale = {
    name,
    months: names('months'),
    monthsShort: names('monthsShort'),
    weekdays: names('weekdays'),
    weekdaysShort: names('weekdaysShort'),
    weekdaysMin: names('weekdaysMin'),
    meridiem: (hour: number) => (hour < 12 ? t('ui.moment.meridiem.am') : t('ui.moment.meridiem.pm')),
    ordinal: (day: number) => (name.startsWith('en') ? dayjs.Ls.en!.ordinal!(day) : `${day}日`),
    formats: Object.fromEntries(FORMATS.map((key) => [key, t(`ui.moment.longDateFormat.${key}`)])),
    calendar: Object.fromEntries(CALENDAR.map((key) => [key, t(`ui.moment.calendar.${key}`)])),
    relativeTime: Object.fromEntries(RELATIVE.map((key) => [key, t(`ui.moment.relativeTime.${key}`)])),
  };
  dayjs.locale(locale);
}

Locale.onChange(defineDateLocale);
defineDateLocale();
