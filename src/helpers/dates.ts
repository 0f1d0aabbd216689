import { __CONF__ } from '@/core/config';
import { dayjs } from '@/core/dates';
import { getLocaleParam, t } from '@/core/locale';
import { serverNow, toShopTime } from '@/core/shop-clock';

/** "6M" gives "6 months"; any other text is returned unchanged. */
export function formatPeriod(period?: string | null): string | null {
  if (!period) return null;
  const [, count, unit] = /(\d+)(\w)/.exec(period) ?? [];
  const word = unit && t(`helpers.formatPeriod.periods.${unit}`, { count, defaultValue: '' });
  return word ? `${count} ${word}` : period;
}

type DateValue = string | number | Date | null | undefined;

/** As in the shop, wherever the customer is. Empty for a missing or unreadable date, which dayjs would print as today or as "Invalid Date". */
export function formatDate(value: DateValue, format = 'L') {
  const date = toShopTime(value);
  return date.isValid() ? date.format(format) : '';
}

export const dateTime = {
  /** "3 days ago" */
  day_ago(value: DateValue): string {
    const date = dayjs(value ?? null);
    return date.isValid() ? date.from(serverNow()) : '';
  },

  /** In the format that the build names for the key and the language; without one the result is empty. */
  format(value: DateValue, { with_date = true, with_time = true, key = 'DEFAULT' } = {}): string {
    const locale = String(getLocaleParam()).toUpperCase();
    const format =
      __CONF__[`DATETIME_FORMAT.${key}.${locale}`] ??
      __CONF__[`DATETIME_FORMAT.${key}.DEFAULT`] ??
      __CONF__['DATETIME_FORMAT.DEFAULT'];
    const date = toShopTime(value);
    if (!format || !date.isValid()) return '';
    if (!with_date) return date.format(format.time);
    return date.format(with_time ? format.date + format.separator + format.time : format.date);
  },
};
