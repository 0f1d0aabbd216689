import { __CONF__ } from '@/core/config';
import { dayjs } from '@/core/dates';
import { getLocaleParam, t } from '@/core/locale';
import { serverNow, toShopTime } from '@/core/shop-clock';

/** Formats a period such as "6M" as "6 months". Returns any other string unchanged. */
export function formatPeriod(period?: string | null): string | null {
  if (!period) return null;
  const [, count, unit] = /(\d+)(\w)/.exec(period) ?? [];
  const unitLabel = unit && t(`helpers.formatPeriod.periods.${unit}`, { count, defaultValue: '' });
  return unitLabel ? `${count} ${unitLabel}` : period;
}

type DateValue = string | number | Date | null | undefined;

/** Formats a date in the shop's time zone. Returns an empty string if the date is missing or invalid. */
export function formatDate(value: DateValue, format = 'L') {
  const date = toShopTime(value);
  return date.isValid() ? date.format(format) : '';
}

export const dateTime = {
  /** Returns how long ago a date was, such as "3 days ago". */
  day_ago(value: DateValue): string {
    const date = dayjs(value ?? null);
    return date.isValid() ? date.from(serverNow()) : '';
  },

  /**
   * Formats a date. `key` selects one of the date formats in the build settings, which can differ by locale.
   * Returns an empty string if there is no such format, or if the date is missing or invalid.
   */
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
