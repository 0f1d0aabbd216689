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

// dayjs cannot parse localised AM and PM markers correctly. Replace them with "AM" and "PM" before parsing.
dayjs.extend((_, { prototype }: { prototype: Json }) => {
  const originalParse = prototype.parse;
  prototype.parse = function (config: { date: unknown }) {
    const locale = this.$locale();
    const { meridiem } = locale;
    locale.meridiem = undefined;
    if (meridiem && typeof config.date === 'string') {
      config.date = config.date.replace(meridiem(9), 'AM').replace(meridiem(21), 'PM');
    }
    try {
      originalParse.call(this, config);
    } finally {
      locale.meridiem = meridiem;
    }
  };
});

export { dayjs };

const FORMAT_KEYS = ['LT', 'LTS', 'L', 'LL', 'LLL', 'LLLL', 'l', 'll', 'lll', 'llll'] as const;
const CALENDAR_KEYS = ['sameDay', 'nextDay', 'nextWeek', 'lastDay', 'lastWeek', 'sameElse'] as const;
const RELATIVE_TIME_KEYS = [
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

/** Makes dayjs format dates in the current language. */
function defineDateLocale() {
  // Skip this while a browser is still loading the translations. `Locale.onChange` calls this function again
  // once they have loaded. Check the months, because the server may already have overridden the date formats.
  if (!Locale.keyExists('ui.moment.months')) return;
  const separator = t('ui.moment.arraySplitChar');
  const getNames = (list: 'months' | 'monthsShort' | 'weekdays' | 'weekdaysShort' | 'weekdaysMin') =>
    t(`ui.moment.${list}`).split(separator);
  const name = Locale.currentLocale().toLowerCase();
  const locale = {
    name,
    months: getNames('months'),
    monthsShort: getNames('monthsShort'),
    weekdays: getNames('weekdays'),
    weekdaysShort: getNames('weekdaysShort'),
    weekdaysMin: getNames('weekdaysMin'),
    meridiem: (hour: number) => (hour < 12 ? t('ui.moment.meridiem.am') : t('ui.moment.meridiem.pm')),
    ordinal: (day: number) => (name.startsWith('en') ? dayjs.Ls.en!.ordinal!(day) : `${day}日`),
    formats: Object.fromEntries(FORMAT_KEYS.map((key) => [key, t(`ui.moment.longDateFormat.${key}`)])),
    calendar: Object.fromEntries(CALENDAR_KEYS.map((key) => [key, t(`ui.moment.calendar.${key}`)])),
    relativeTime: Object.fromEntries(
      RELATIVE_TIME_KEYS.map((key) => [key, t(`ui.moment.relativeTime.${key}`)]),
    ),
  };
  dayjs.locale(locale);
}

Locale.onChange(defineDateLocale);
defineDateLocale();
