import { SystemSettingService } from '@/core/settings';
import { shopNow, toShopTime } from '@/core/shop-clock';
import { stateStore } from '@/core/store';

interface OrderingPeriod {
  slotCode?: string | null;
  fromTime?: string | null;
  toTime?: string | null;
}

/**
 * Converts a time such as "14:30" or "2:30 PM" to minutes since midnight, regardless of the app's language.
 * Returns NaN if the time is invalid.
 */
function parseMinutesOfDay(time?: string | null) {
  const [, hours, minutes, meridiem] =
    /^\s*(\d{1,2}):(\d{2})(?::\d{2})?\s*([ap]m)?\s*$/i.exec(time ?? '') ?? [];
  if (!meridiem) return Number(hours) * 60 + Number(minutes);
  return ((Number(hours) % 12) + (meridiem.toLowerCase() === 'pm' ? 12 : 0)) * 60 + Number(minutes);
}

/**
 * Returns whether a time is within an ordering period. The end of the period is exclusive. If the end is not
 * after the start, the period spans midnight.
 */
function isInPeriod({ fromTime, toTime }: OrderingPeriod, minutesOfDay: number) {
  const start = parseMinutesOfDay(fromTime);
  const end = parseMinutesOfDay(toTime);
  if (Number.isNaN(start + end)) return false;
  return start < end
    ? minutesOfDay >= start && minutesOfDay < end
    : minutesOfDay >= start || minutesOfDay < end;
}

/**
 * Returns the code of the current ordering period, or an empty string if there is none. The selected store's
 * periods take precedence over the brand's periods.
 */
export function getCurrentSlotCode(): string {
  const { orderMethod, stores } = stateStore.getState();
  const storeCode = orderMethod.orderMethod.store.code;
  const store = storeCode ? stores.stores.find(({ code }) => code === storeCode) : undefined;
  const currentTime = shopNow();
  const minutesOfDay = currentTime.hour() * 60 + currentTime.minute();
  const findSlotCode = (periods?: OrderingPeriod[] | null) =>
    periods?.findLast((period) => isInPeriod(period, minutesOfDay))?.slotCode;
  return (
    findSlotCode(store?.orderingPeriods) ||
    findSlotCode(SystemSettingService.getVendorSpecificSettings('ordering_periods', [])) ||
    ''
  );
}

/** A date, or a time of the current day such as "14:30". */
type DateOrTime = Parameters<typeof toShopTime>[0];

const toDateTime = (time: DateOrTime) =>
  typeof time === 'string'
    ? shopNow().startOf('day').add(parseMinutesOfDay(time), 'minute')
    : toShopTime(time);

/** Returns a time slot every `interval` minutes from `start` to `end`, formatted for display. */
export function generateTimeslots({
  start,
  end,
  interval,
}: {
  start: DateOrTime;
  end: DateOrTime;
  interval: number;
}) {
  const slots: string[] = [];
  if (!(interval > 0)) return slots;
  const endTime = toDateTime(end);
  for (
    let time = toDateTime(start);
    !time.isAfter(endTime) && time.isValid();
    time = time.add(interval, 'minute')
  ) {
    slots.push(time.format('LT'));
  }
  return slots;
}
