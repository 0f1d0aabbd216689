/*
 * Shows the time left until a deadline as a translated text. On each render, the component
 * subtracts the time of `useNow` from the deadline, picks the translation for a running or a
 * passed countdown, and fills it with the values from `formatTimeLeft`.
 */
import { Text } from '@/components/layout/text';
import { dayjs } from '@/core/dates';
import { t } from '@/core/locale';
import type { ClockProps } from './Clock';
import styles from './styles';
import { useNow } from './use-now';

type TimeUnit = 'days' | 'hours' | 'minutes' | 'seconds';

export interface CountdownClockProps extends ClockProps {
  deadline?: string | number | Date | ReturnType<typeof dayjs> | null;
  /** Translation keys that override the default text. `exceeded` is used once the deadline has passed. */
  translationKeys?: Partial<Record<'default' | 'exceeded' | TimeUnit, string>>;
}

const TIME_UNITS = ['days', 'hours', 'minutes', 'seconds'] as const;
const DEFAULT_LABEL_KEY = 'ui.countdownClock.label';

export function formatTimeLeft(remainingMs: number, keys: CountdownClockProps['translationKeys'] = {}) {
  const totalSeconds = Math.floor(Math.abs(remainingMs) / 1000);
  const timeParts = {
    days: Math.floor(totalSeconds / 86_400),
    hours: Math.floor(totalSeconds / 3600) % 24,
    minutes: Math.floor(totalSeconds / 60) % 60,
    seconds: totalSeconds % 60,
  };
  // Once the deadline has passed, `time` stays at zero, while the returned parts count the time
  // since then: -61,000 ms gives 1 minute and 1 second.
  const displayedParts = remainingMs > 0 ? timeParts : { days: 0, hours: 0, minutes: 0, seconds: 0 };
  // Drops leading zero units but keeps later ones: 3,600,000 ms gives 1 hour, 0 minutes and 0
  // seconds. `seconds` matches even at zero, so the index is never -1.
  const firstUnitIndex = TIME_UNITS.findIndex((unit) => displayedParts[unit] > 0 || unit === 'seconds');
  const time = TIME_UNITS.slice(firstUnitIndex)
    .map((unit) => {
      const translationOptions = { [unit]: displayedParts[unit], count: displayedParts[unit] };
      const defaultText = t(`ui.countdownClock.${unit}`, translationOptions);
      return t(keys[unit] ?? `ui.countdownClock.${unit}`, {
        ...translationOptions,
        defaultValue: defaultText,
      });
    })
    .join(' ');
  return { ...timeParts, time, humanized: dayjs.duration(remainingMs).humanize(true) };
}

export function CountdownClock({
  deadline,
  active = false,
  translationKeys = {},
  style,
  format: _format,
  ...props
}: CountdownClockProps) {
  // `dayjs(undefined)` would mean the current time, whereas null gives an invalid date and
  // therefore NaN.
  const deadlineTime = dayjs(deadline ?? null).valueOf();
  // The key is a string because NaN never equals itself: as a number, an invalid deadline would
  // look changed on every render and make `useNow` set its state endlessly.
  const now = useNow(active, String(deadlineTime));
  // Treat a missing or invalid deadline as passed.
  const remainingMs = deadlineTime - now || 0;
  const key = translationKeys[remainingMs > 0 ? 'default' : 'exceeded'] ?? DEFAULT_LABEL_KEY;
  return (
    <Text {...props} style={[styles().clock, style]}>
      {t(key, { ...formatTimeLeft(remainingMs, translationKeys), defaults: [{ scope: DEFAULT_LABEL_KEY }] })}
    </Text>
  );
}
