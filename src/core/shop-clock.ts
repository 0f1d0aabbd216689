import type { ConfigType, Dayjs } from 'dayjs';
import { dayjs } from './dates';
import { stateStore } from './store';

const SECOND = 1000;
const MINUTE = 60_000;
const HOUR_IN_MINUTES = 60;

const MONTHS = 'JanFebMarAprMayJunJulAugSepOctNovDec';

/**
 * Parses an HTTP date such as "Wed, 10 Jun 2026 04:00:00 GMT", which `Date` cannot parse in every JavaScript
 * engine.
 */
function parseHttpDate(text?: string | null) {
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

/** Milliseconds by which the server's clock is ahead of the device's. */
let serverClockLead = 0;

/**
 * Updates the lead of the server's clock from the date header of a response. The server read its clock
 * between `sentAt` and now, and the header has only whole seconds. The lead changes only if it contradicts
 * this, so that slow responses do not distort it.
 */
export function updateServerClock(dateHeader: string | null | undefined, sentAt: number) {
  const time = parseHttpDate(dateHeader);
  if (Number.isNaN(time)) return;
  serverClockLead = Math.min(Math.max(serverClockLead, time - Date.now()), time + SECOND - sentAt);
}

/** Returns the current time of the server's clock. Use it for comparisons with times from the server. */
export const serverNow = () => Date.now() + serverClockLead;

/**
 * Returns a time string's offset from UTC in minutes. Returns undefined for "Z", which does not reveal the
 * shop's time zone.
 */
function parseOffset(time: unknown): number | undefined {
  if (typeof time !== 'string') return undefined;
  const [, sign, hours, minutes] = /:\d\d(?:\.\d+)?([+-])(\d\d):?(\d\d)$/.exec(time) ?? [];
  return sign ? Number(`${sign}1`) * (Number(hours) * 60 + Number(minutes)) : undefined;
}

/**
 * Returns the shop's offset from UTC. An offset of zero is ambiguous: the shop may be in London in winter, or
 * the server may write all times in UTC. Another server time with an offset of up to an hour means London.
 */
function resolveShopOffset(offset: number | undefined, otherOffset: number | undefined) {
  const isLondonWinter =
    offset === 0 && otherOffset !== undefined && Math.abs(otherOffset) <= HOUR_IN_MINUTES;
  return isLondonWinter ? 0 : offset || otherOffset;
}

/** Returns the offset of today's opening hours or, if they have none, of the last catalogue change. */
function getShopOffset(): number | undefined {
  const { stores, checksums } = stateStore.getState();
  const catalogOffset = parseOffset(checksums.cacheChecksum.catalogUpdatedAt) || undefined;
  for (const { todayOpenTimeSlots } of stores.stores) {
    // Use the closing time, which already has the new offset on a day when the clocks change.
    const offset = parseOffset(todayOpenTimeSlots?.at(-1)?.end);
    if (offset !== undefined) return resolveShopOffset(offset, catalogOffset);
  }
  return catalogOffset;
}

/**
 * Converts a time to the shop's time zone, wherever the customer is. Use the result only to format it or to
 * compare it with other shop times, since its UTC value is shifted.
 * The offset comes from the server's times, or from the device if they have none. For a time that the app
 * wrote, pass a server time from the same season as `referenceTime`, since the offset may change with
 * daylight saving time.
 */
export function toShopTime(value: ConfigType, referenceTime: unknown = value): Dayjs {
  // Keep a time without an offset, such as a birthday, the same in all time zones.
  if (typeof value === 'string' && !/:.*(Z|[+-]\d\d:?\d\d)$/i.test(value)) return dayjs.utc(value);
  // Pass null instead of undefined, which dayjs parses as the current time.
  const time = dayjs(value ?? null);
  const ownOffset = parseOffset(referenceTime);
  const offset = ownOffset || (resolveShopOffset(ownOffset, getShopOffset()) ?? time.utcOffset());
  return dayjs.utc(time.valueOf() + offset * MINUTE);
}

/** Returns the current date and time in the shop. */
export const shopNow = () => toShopTime(serverNow());
