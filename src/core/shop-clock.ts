import type { ConfigType, Dayjs } from 'dayjs';
import { dayjs } from './dates';
import { stateStore } from './store';

const SECOND = 1000;
const MINUTE = 60_000;
/** In minutes, as offsets are. */
const HOUR = 60;

const MONTHS = 'JanFebMarAprMayJunJulAugSepOctNovDec';

/** Reads "Wed, 10 Jun 2026 04:00:00 GMT", which not every engine's `Date` understands. */
function readHeader(text?: string | null) {
  const [, day, month = '', year, hours, minutes, seconds] =
    /(\d\d) ([A-Z][a-z]{2}) (\d{4}) (\d\d):(\d\d):(\d\d)/.exec(text ?? '') ?? [];
  return Date.UTC(
    Number(year),
    MONTHS.indexOf(month) / 3,
    Number(day),
    Number(hours),
    Number(minutes),
    Number(seconds),
  );
}

/** How far the server's clock is ahead of the device's. */
let lead = 0;

/**
 * Takes the time that a reply carries, in whole seconds. The server read its clock between `sentAt` and now, so the
 * known difference changes only when it contradicts that, and a slow connection does not disturb it.
 */
export function updateServerClock(text: string | null | undefined, sentAt: number) {
  const time = readHeader(text);
  if (Number.isNaN(time)) return;
  lead = Math.min(Math.max(lead, time - Date.now()), time + SECOND - sentAt);
}

/** The time by the server's clock. Whatever is compared with a time from the server is compared with this. */
export const serverNow = () => Date.now() + lead;

/** The minutes that a time's text adds to UTC; a "Z" does not tell where the shop is. */
function offsetIn(time: unknown): number | undefined {
  if (typeof time !== 'string') return undefined;
  const [, sign, hours, minutes] = /:\d\d(?:\.\d+)?([+-])(\d\d):?(\d\d)$/.exec(time) ?? [];
  return sign ? Number(`${sign}1`) * (Number(hours) * 60 + Number(minutes)) : undefined;
}

/**
 * An offset of zero is that of London in winter, or of a server that writes all its times in UTC. Only another time of
 * the server's tells which: the seasons change a zone's offset by an hour at most.
 */
function shopOffsetOf(offset: number | undefined, other: number | undefined) {
  const isWinter = offset === 0 && other !== undefined && Math.abs(other) <= HOUR;
  return isWinter ? 0 : offset || other;
}

/** Today's opening hours tell the shop's offset; until they do, the time of the last change does. */
function shopOffset(): number | undefined {
  const { stores, checksums } = stateStore.getState();
  const changed = offsetIn(checksums.cacheChecksum.catalogUpdatedAt) || undefined;
  for (const { todayOpenTimeSlots } of stores.stores) {
    // On the day when the clocks change, they have done so by closing time.
    const offset = offsetIn(todayOpenTimeSlots?.at(-1)?.end);
    if (offset !== undefined) return shopOffsetOf(offset, changed);
  }
  return changed;
}

/**
 * A time as the clocks and calendars in the shop show it, wherever the customer is. It is there to be formatted and
 * to be compared with other such times; it is no instant.
 *
 * The server's texts carry the shop's offset; when none does, the shop counts as being where the customer is. For a
 * time that the application wrote, pass as `near` one that the server wrote in the same season.
 */
export function toShopTime(value: ConfigType, near: unknown = value): Dayjs {
  // A text without an offset, such as a birthday, is the same everywhere.
  if (typeof value === 'string' && !/:.*(Z|[+-]\d\d:?\d\d)$/i.test(value)) return dayjs.utc(value);
  // dayjs reads `undefined` as now.
  const time = dayjs(value ?? null);
  const written = offsetIn(near);
  const offset = written || (shopOffsetOf(written, shopOffset()) ?? time.utcOffset());
  return dayjs.utc(time.valueOf() + offset * MINUTE);
}

/** Today's date, weekday and time of day in the shop. */
export const shopNow = () => toShopTime(serverNow());
