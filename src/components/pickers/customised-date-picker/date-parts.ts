import { dayjs } from '@/core/dates';

export type DatePart = 'year' | 'month' | 'day';

export interface PartOption {
  label: string;
  value: string;
}

export interface PartList {
  type: DatePart;
  format: string;
  options: PartOption[];
}

/** The selected value of each part, such as "1990", "05" and "20". */
export type DatePartValues = Partial<Record<DatePart, string>>;

const FORMAT_TOKENS: Record<DatePart, readonly string[]> = {
  year: ['YY', 'YYYY'],
  month: ['M', 'Mo', 'MM', 'MMM', 'MMMM'],
  day: ['D', 'Do', 'DD'],
};
const DATE_PARTS = ['year', 'month', 'day'] as const;
const VALUE_FORMATS: Record<DatePart, string> = { year: 'YYYY', month: 'MM', day: 'DD' };

/** The default year. It is a leap year, so that 29 February is valid even if no year is selected. */
const LEAP_YEAR = '1904';

export interface YearLimits {
  minimumDate?: Date | string | null;
  maximumDate?: Date | string | null;
  /** The selected year, which is always listed, even if it is outside the limits. */
  selectedYear?: string;
}

function getYearDates({ minimumDate, maximumDate, selectedYear }: YearLimits) {
  const newestDate = dayjs(maximumDate ?? undefined);
  const oldestYear = minimumDate instanceof Date ? dayjs(minimumDate).year() : newestDate.year() - 99;
  const years = Array.from(
    { length: Math.max(newestDate.year() - oldestYear + 1, 0) },
    (_, i) => newestDate.year() - i,
  );
  const selectedYearNumber = Number(selectedYear);
  if (selectedYearNumber && !years.includes(selectedYearNumber)) years.push(selectedYearNumber);
  return years.sort((a, b) => b - a).map((year) => dayjs(`${LEAP_YEAR}-01-01`).year(year));
}

// Day.js has no ordinal format for months. Format the day with the same number instead, such as "3rd" for
// March. In Chinese, also replace the suffix for "day" with the suffix for "month".
const formatOrdinalMonth = (month: number) =>
  dayjs(`${LEAP_YEAR}-01-01`).date(month).format('Do').replace('日', '月');

/** Returns a list of options for each year, month and day format. Ignores other formats. */
export function getPartLists(inputFormat: readonly string[], yearLimits: YearLimits): PartList[] {
  const firstDayOfYear = dayjs(`${LEAP_YEAR}-01-01`);
  const dateGetters = {
    year: () => getYearDates(yearLimits),
    month: () => Array.from({ length: 12 }, (_, i) => firstDayOfYear.add(i, 'month')),
    day: () => Array.from({ length: 31 }, (_, i) => firstDayOfYear.add(i, 'day')),
  };
  return inputFormat.flatMap((format) => {
    const type = DATE_PARTS.find((part) => FORMAT_TOKENS[part].includes(format));
    if (!type) return [];
    const options = dateGetters[type]().map((date) => ({
      label: format === 'Mo' ? formatOrdinalMonth(date.month() + 1) : date.format(format),
      value: date.format(VALUE_FORMATS[type]),
    }));
    return [{ type, format, options }];
  });
}

/** Splits a date into its year, month and day. Returns null if the date is missing or invalid. */
export function toDateParts(date?: Date | string | null): Required<DatePartValues> | null {
  const day = dayjs(date || null);
  if (!day.isValid()) return null;
  return { year: day.format('YYYY'), month: day.format('MM'), day: day.format('DD') };
}

export const formatDateParts = ({ year = LEAP_YEAR, month = '01', day = '01' }: DatePartValues) =>
  `${year}-${month}-${day}`;

/** Returns whether the selected parts form a date that does not exist, such as 30 February. */
export const isInvalidDate = (selection: DatePartValues) =>
  !dayjs(formatDateParts(selection), 'YYYY-MM-DD', true).isValid();
