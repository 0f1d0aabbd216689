import { dayjs } from '@/core/dates';
import { t } from '@/core/locale';
import type { Store } from '@/core/records';
import { toShopTime } from '@/core/shop-clock';

type Moment = ReturnType<typeof dayjs>;

export interface TakeAwayOption {
  name: string;
  value: string;
  isImmediate?: boolean;
}

const DEFAULT_MINUTES = 30;

/** "45m" and "45" are 45; what is no number is 0. */
const minutesOf = (setting: unknown) =>
  Math.trunc(Number(String(setting ?? DEFAULT_MINUTES).replace(/m+$/, ''))) || 0;

const MINUTE = 60_000;

/** In milliseconds; the date library would take an hour that summer time repeats for the first of the two. */
const fullMinute = (time: dayjs.ConfigType) => Math.floor(dayjs(time).valueOf() / MINUTE) * MINUTE;

const optionAt = (time: Moment, closesAt: string): TakeAwayOption => ({
  name: toShopTime(time, closesAt).format('LT'),
  value: dayjs(fullMinute(time)).format('YYYY-MM-DDTHH:mm:ss.SSSZ'),
});

/** The time that a cart holds since an earlier start. By now the store may offer others, a few minutes apart from it. */
export const heldOption = (value: string, store?: Store): TakeAwayOption => ({
  name: toShopTime(value, store?.todayOpenTimeSlots?.at(-1)?.end ?? value).format('LT'),
  value,
});

export const isSameInstant = (one?: string | null, other?: string | null) =>
  Boolean(one && other) && dayjs(one).isSame(other);

export const hasPassed = (time: string, now: Moment) => fullMinute(time) < fullMinute(now);

/** The times at which an order can be collected from a store that is open at `now`. */
export function takeAwayOptions(store: Store, diningMode: unknown, now: Moment): TakeAwayOption[] {
  const meta = store.meta ?? {};
  const buffer = minutesOf(meta.takeAwayBufferTime);
  const period = minutesOf(meta.takeAwayTimePeriod);
  const step = period > 0 ? period : DEFAULT_MINUTES;

  const options: TakeAwayOption[] = [];
  for (const { start, end } of store.todayOpenTimeSlots ?? []) {
    if (!start || !end) continue;
    const begin = now.diff(start, 'minute') >= 1 ? now : dayjs(start);
    const finish = dayjs(end).add(buffer, 'minute').valueOf();
    for (let time = begin.add(buffer, 'minute'); time.valueOf() <= finish; time = time.add(step, 'minute')) {
      options.push(optionAt(time, end));
    }
  }
  if (options.length && meta.takeAwayTimeEnableImmediateOption) {
    const name = t('screens.checkout.takeAwayTime.options.immediate');
    // Servers may drop the milliseconds, and the cart would then hold another time than the one chosen.
    options.unshift({ name, value: now.millisecond(0).toISOString(), isImmediate: true });
  }
  const limit = diningMode === 'dine_in' ? 1 : Number(meta.takeAwayTimeOptionsMaxLength);
  return limit > 0 ? options.slice(0, limit) : options;
}

/**
 * Finds the customer's choice in a list that has moved on since. A time stays in the list until it has passed,
 * and "Now" stays "Now".
 */
export function withChoice(options: TakeAwayOption[], choice: TakeAwayOption | undefined, now: Moment) {
  if (!choice || !options.length) return { options };
  if (choice.isImmediate) return { options, selected: options.find(({ isImmediate }) => isImmediate) };
  const listed = options.find(({ value, isImmediate }) => !isImmediate && isSameInstant(value, choice.value));
  if (listed || hasPassed(choice.value, now)) return { options, selected: listed };
  const isEarlier = ({ value, isImmediate }: TakeAwayOption) =>
    isImmediate || dayjs(value).isBefore(choice.value);
  return {
    options: [...options.filter(isEarlier), choice, ...options.filter((option) => !isEarlier(option))],
    selected: choice,
  };
}
