import type { ConfigType, Dayjs } from 'dayjs';
import { dayjs } from './dates';
import { stateStore } from './store';

const SECOND_IN_MS = 1000;
const MINUTE_IN_MS = 60_000;
const HOUR_IN_MINUTES = 60;

const MONTH_NAMES = 'JanFebMarAprMayJunJulAugSepOctNovDec';

/**
 * Parses an HTTP date such as "Wed, 10 Jun 2026 04:00:00 GMT", which `Date` cannot parse in every JavaScript
 * engine.
 */
function parseHttpDate(text?: string | null) {
  const [, day, month = '', year, hours, minutes, seconds] =
    /(\d\d) ([A-Z][a-z]{2}) (\d{4}) (\d\d):(\d\d):(\d\d)/.exec(text ?? '') ?? [];
  return Date.UTC(
    Number(year),
    MONTH_NAMES.indexOf(month) / 3,
    Number(day),
    Number(hours),
    Number(minutes),
    Number(seconds),
  );
}

/** Milliseconds by which the server's clock is ahead of the device's clock. */
let serverClockOffset = 0;

/**
 * Updates `serverClockOffset` from the `Date` header of a response. The header contains the server time at an
 * unknown moment between `sentAt` and now, rounded down to seconds. Changes the offset only if it contradicts
 * the header, so that slow responses do not distort it.
 */
export function updateServerClock(dateHeader: string | null | undefined, sentAt: number) {
  const serverTime = parseHttpDate(dateHeader);
  if (Number.isNaN(serverTime)) return;
  serverClockOffset = Math.min(
    Math.max(serverClockOffset, serverTime - Date.now()),
    serverTime + SECOND_IN_MS - sentAt,
  );
}

/** Returns the server's current time. Compare server times with this instead of the device's time. */
export const serverNow = () => Date.now() + serverClockOffset;

/**
 * Returns the UTC offset of a time string in minutes. Returns undefined for "Z", which does not reveal the
 * shop's time zone.
 */
function parseUtcOffset(time: unknown): number | undefined {
  if (typeof time !== 'string') return undefined;
  const [, sign, hours, minutes] = /:\d\d(?:\.\d+)?([+-])(\d\d):?(\d\d)$/.exec(time) ?? [];
  return sign ? Number(`${sign}1`) * (Number(hours) * 60 + Number(minutes)) : undefined;
}

/**
 * Returns the shop's UTC offset. An offset of zero is ambiguous: either the shop is in London in winter, or
 * the server sends all times in UTC. If another server time has an offset of at most one hour, the shop is in
 * London.
 */
function resolveShopUtcOffset(offset: number | undefined, otherOffset: number | undefined) {
  const isShopInLondon =
    offset === 0 && otherOffset !== undefined && Math.abs(otherOffset) <= HOUR_IN_MINUTES;
  return isShopInLondon ? 0 : offset || otherOffset;
}

/** Returns the UTC offset of today's opening hours or, if there are none, of the last catalogue change. */
function getShopUtcOffset(): number | undefined {
  const { stores, checksums } = stateStore.getState();
  const catalogOffset = parseUtcOffset(checksums.cacheChecksum.catalogUpdatedAt) || undefined;
  for (const { todayOpenTimeSlots } of stores.stores) {
    // Use the closing time, which already has the new offset on a day when the clocks change.
    const offset = parseUtcOffset(todayOpenTimeSlots?.at(-1)?.end);
    if (offset !== undefined) return resolveShopUtcOffset(offset, catalogOffset);
  }
  return catalogOffset;
}

/**
 * Converts a time to the shop's time zone. The result has a shifted UTC value, so use it only for formatting
 * and for comparisons with other shop times. The shop's UTC offset comes from the server's times, or from the
 * device if the server's times do not reveal it.
 * For a time that the app created, pass a server time from the same season as `referenceTime`, because
 * daylight saving time changes the offset.
 */
export function toShopTime(value: ConfigType, referenceTime: unknown = value): Dayjs {
  // Don't convert a value without a UTC offset, such as a birthday.
  if (typeof value === 'string' && !/:.*(Z|[+-]\d\d:?\d\d)$/i.test(value)) return dayjs.utc(value);
  // Pass null instead of undefined, which dayjs parses as the current time.
  const time = dayjs(value ?? null);
  const referenceOffset = parseUtcOffset(referenceTime);
  const offset =
    referenceOffset || (resolveShopUtcOffset(referenceOffset, getShopUtcOffset()) ?? time.utcOffset());
  return dayjs.utc(time.valueOf() + offset * MINUTE_IN_MS);
}

/** Returns the current date and time in the shop. */
export const shopNow = () => toShopTime(serverNow());
