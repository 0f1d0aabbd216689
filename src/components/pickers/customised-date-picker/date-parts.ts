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

/** The chosen value of each part, such as "1990", "05" and "20". */
export type Selection = Partial<Record<DatePart, string>>;

const TOKENS: Record<DatePart, readonly string[]> = {
  year: ['YY', 'YYYY'],
  month: ['M', 'Mo', 'MM', 'MMM', 'MMMM'],
  day: ['D', 'Do', 'DD'],
};
const PARTS = ['year', 'month', 'day'] as const;
const VALUES: Record<DatePart, string> = { year: 'YYYY', month: 'MM', day: 'DD' };

/** A leap year, so that 29 February is valid while no year is chosen. */
const LEAP_YEAR = '1904';

export interface YearLimits {
  minimumDate?: Date | string | null;
  maximumDate?: Date | string | null;
  /** Offered as well, since it may be older than the limits. */
  storedYear?: string;
}

function yearDates({ minimumDate, maximumDate, storedYear }: YearLimits) {
  const newest = dayjs(maximumDate ?? undefined);
  const oldest = minimumDate instanceof Date ? dayjs(minimumDate).year() : newest.year() - 99;
  const years = Array.from({ length: Math.max(newest.year() - oldest + 1, 0) }, (_, i) => newest.year() - i);
  const stored = Number(storedYear);
  if (stored && !years.includes(stored)) years.push(stored);
  return years.sort((a, b) => b - a).map((year) => dayjs(`${LEAP_YEAR}-01-01`).year(year));
}

// The date library knows ordinals of days only.
const ordinalMonth = (month: number) =>
  dayjs(`${LEAP_YEAR}-01-01`).date(month).format('Do').replace('日', '月');

/** One list of options for each format token that names a part of a date, in the order of the tokens. */
export function partLists(inputFormat: readonly string[], limits: YearLimits): PartList[] {
  const first = dayjs(`${LEAP_YEAR}-01-01`);
  const dates = {
    year: () => yearDates(limits),
    month: () => Array.from({ length: 12 }, (_, i) => first.add(i, 'month')),
    day: () => Array.from({ length: 31 }, (_, i) => first.add(i, 'day')),
  };
  return inputFormat.flatMap((format) => {
    const type = PARTS.find((part) => TOKENS[part].includes(format));
    if (!type) return [];
    const options = dates[type]().map((date) => ({
      label: format === 'Mo' ? ordinalMonth(date.month() + 1) : date.format(format),
      value: date.format(VALUES[type]),
    }));
    return [{ type, format, options }];
  });
}

/** The parts of a date, or null when it is invalid. */
export function partsOf(date?: Date | string | null): Required<Selection> | null {
  const day = dayjs(date || null);
  if (!day.isValid()) return null;
  return { year: day.format('YYYY'), month: day.format('MM'), day: day.format('DD') };
}

export const dateText = ({ year = LEAP_YEAR, month = '01', day = '01' }: Selection) =>
  `${year}-${month}-${day}`;

/** Whether the chosen day does not exist in the chosen month. */
export const isImpossible = (selection: Selection) =>
  !dayjs(dateText(selection), 'YYYY-MM-DD', true).isValid();
