import { dayjs } from '@/core/dates';
import { t } from '@/core/locale';
import type { Store } from '@/core/records';
import { toShopTime } from '@/core/shop-clock';

type DayjsTime = ReturnType<typeof dayjs>;

export interface TakeAwayOption {
  name: string;
  value: string;
  isImmediate?: boolean;
}

/** The default buffer time for take-away orders, and the default interval between take-away times. */
const DEFAULT_MINUTES = 30;

/**
 * Parses a setting such as "45m" or "45". Returns the default if the setting is missing, and 0 if it is not a
 * number.
 */
const parseMinutes = (setting: unknown) =>
  Math.trunc(Number(String(setting ?? DEFAULT_MINUTES).replace(/m+$/, ''))) || 0;

const MINUTE_MS = 60_000;

/**
 * Rounds a time down to the minute. Don't use Day.js's `startOf` here, because its result can be an hour off
 * when daylight saving time ends.
 */
const floorToMinute = (time: dayjs.ConfigType) => Math.floor(dayjs(time).valueOf() / MINUTE_MS) * MINUTE_MS;

const createOption = (time: DayjsTime, closesAt: string): TakeAwayOption => ({
  name: toShopTime(time, closesAt).format('LT'),
  value: dayjs(floorToMinute(time)).format('YYYY-MM-DDTHH:mm:ss.SSSZ'),
});

/** Creates an option for the time that is saved in the cart, which the store may no longer offer. */
export const createSavedOption = (value: string, store?: Store): TakeAwayOption => ({
  name: toShopTime(value, store?.todayOpenTimeSlots?.at(-1)?.end ?? value).format('LT'),
  value,
});

export const isSameInstant = (time?: string | null, otherTime?: string | null) =>
  Boolean(time && otherTime) && dayjs(time).isSame(otherTime);

export const hasPassed = (time: string, now: DayjsTime) => floorToMinute(time) < floorToMinute(now);

/**
 * Returns the times at which customers can collect an order. Call this only if the store is open at `now`.
 */
export function getTakeAwayOptions(store: Store, diningMode: unknown, now: DayjsTime): TakeAwayOption[] {
  const meta = store.meta ?? {};
  const bufferMinutes = parseMinutes(meta.takeAwayBufferTime);
  const periodMinutes = parseMinutes(meta.takeAwayTimePeriod);
  const stepMinutes = periodMinutes > 0 ? periodMinutes : DEFAULT_MINUTES;

  const options: TakeAwayOption[] = [];
  for (const { start, end } of store.todayOpenTimeSlots ?? []) {
    if (!start || !end) continue;
    const startTime = now.diff(start, 'minute') >= 1 ? now : dayjs(start);
    const latestTime = dayjs(end).add(bufferMinutes, 'minute').valueOf();
    for (
      let time = startTime.add(bufferMinutes, 'minute');
      time.valueOf() <= latestTime;
      time = time.add(stepMinutes, 'minute')
    ) {
      options.push(createOption(time, end));
    }
  }
  if (options.length && meta.takeAwayTimeEnableImmediateOption) {
    const name = t('screens.checkout.takeAwayTime.options.immediate');
    // Remove the milliseconds. If the server drops them, the saved time would no longer match this option.
    options.unshift({ name, value: now.millisecond(0).toISOString(), isImmediate: true });
  }
  const maxOptionCount = diningMode === 'dine_in' ? 1 : Number(meta.takeAwayTimeOptionsMaxLength);
  return maxOptionCount > 0 ? options.slice(0, maxOptionCount) : options;
}

/**
 * Finds the selected option in an updated list. Adds the option if it is no longer listed but has not passed
 * yet. "Now" stays selected for an hour, although its time changes.
 */
export function restoreSelection(
  options: TakeAwayOption[],
  previousSelection: TakeAwayOption | undefined,
  now: DayjsTime,
) {
  if (!previousSelection || !options.length) return { options };
  if (previousSelection.isImmediate && now.diff(previousSelection.value, 'hour') < 1)
    return { options, selected: options.find(({ isImmediate }) => isImmediate) };
  const listedOption = options.find(
    ({ value, isImmediate }) => !isImmediate && isSameInstant(value, previousSelection.value),
  );
  if (listedOption || hasPassed(previousSelection.value, now)) return { options, selected: listedOption };
  const isBeforeSelection = ({ value, isImmediate }: TakeAwayOption) =>
    isImmediate || dayjs(value).isBefore(previousSelection.value);
  return {
    options: [
      ...options.filter(isBeforeSelection),
      previousSelection,
      ...options.filter((option) => !isBeforeSelection(option)),
    ],
    selected: previousSelection,
  };
}
