import { Text } from '@/components/layout/text';
import { dayjs } from '@/core/dates';
import { t } from '@/core/locale';
import type { ClockProps } from './Clock';
import styles from './styles';
import { useNow } from './use-now';

type Unit = 'days' | 'hours' | 'minutes' | 'seconds';

export interface CountdownClockProps extends ClockProps {
  deadline?: string | number | Date | ReturnType<typeof dayjs> | null;
  /** Keys that replace the standard texts; `exceeded` is shown from the deadline on. */
  translationKeys?: Partial<Record<'default' | 'exceeded' | Unit, string>>;
}

const UNITS = ['days', 'hours', 'minutes', 'seconds'] as const;
const LABEL = 'ui.countdownClock.label';

export function timeLeft(remaining: number, keys: CountdownClockProps['translationKeys'] = {}) {
  const total = Math.floor(Math.abs(remaining) / 1000);
  const values = {
    days: Math.floor(total / 86_400),
    hours: Math.floor(total / 3600) % 24,
    minutes: Math.floor(total / 60) % 60,
    seconds: total % 60,
  };
  const shown = remaining > 0 ? values : { days: 0, hours: 0, minutes: 0, seconds: 0 };
  const first = UNITS.findIndex((unit) => shown[unit] > 0 || unit === 'seconds');
  const time = UNITS.slice(first)
    .map((unit) => {
      const value = { [unit]: shown[unit], count: shown[unit] };
      const standard = t(`ui.countdownClock.${unit}`, value);
      return t(keys[unit] ?? `ui.countdownClock.${unit}`, { ...value, defaultValue: standard });
    })
    .join(' ');
  return { ...values, time, humanized: dayjs.duration(remaining).humanize(true) };
}

export function CountdownClock({
  deadline,
  active = false,
  translationKeys = {},
  style,
  format: _format,
  ...props
}: CountdownClockProps) {
  const end = dayjs(deadline ?? null).valueOf();
  const now = useNow(active, String(end));
  // A missing deadline counts as expired.
  const remaining = end - now || 0;
  const key = translationKeys[remaining > 0 ? 'default' : 'exceeded'] ?? LABEL;
  return (
    <Text {...props} style={[styles().clock, style]}>
      {t(key, { ...timeLeft(remaining, translationKeys), defaults: [{ scope: LABEL }] })}
    </Text>
  );
}
