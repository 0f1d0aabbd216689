/*
 * Turns device facts, identifiers and parts of the stored state into title and value rows. Each
 * key of one object literal selects both the translated title and the value to format, and the
 * rows keep the order of the literal.
 */
import { t } from '@/core/locale';
import type { Cart } from '@/core/records';
import type { LoginState } from '@/core/store/login';
import type { UserProfileState } from '@/core/store/user-profile';
import { device } from '@/platform/device';

export interface InfoRow {
  title: string;
  /** Empty if the value is unknown. */
  value: string;
}

export interface StoredState {
  auth: LoginState['auth'];
  user: UserProfileState['user'];
  cart: Partial<Cart>;
}

interface DeviceIdentifiers {
  udid?: string | null;
  userAgent?: string;
  pushToken?: string | null;
}

const VISIBLE_TOKEN_LENGTH = 4;

/**
 * Keeps the length and shows only the last four characters: "abcdefgh" becomes "****efgh". A token
 * of up to four characters is masked completely, so "abc" becomes "***". `null` and an empty token
 * are returned unchanged.
 */
export const maskToken = (token: string | null) =>
  token &&
  (token.length > VISIBLE_TOKEN_LENGTH ? token.slice(-VISIBLE_TOKEN_LENGTH) : '').padStart(token.length, '*');

/**
 * Tests for `undefined` and `null` instead of falsiness, so that `false` and 0 appear as text.
 */
function formatValue(value: unknown) {
  if (value === undefined || value === null) return '';
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}

export function getInfoRows(
  { auth, user, cart }: StoredState,
  { udid, userAgent, pushToken }: DeviceIdentifiers,
): InfoRow[] {
  const deviceFacts = device.facts();
  // Picks single fields, so that the rest of the profile stays out of the row.
  const { id, isLoggedIn, uuid, isGuest, isLoaded, isLoading } = user;
  // A new key also needs a text under `screens.settings.info`.
  const values = {
    version: `${device.app.version}.${device.app.build}`,
    appName: device.app.name,
    bundleId: device.app.bundleId,
    deviceId: deviceFacts.model,
    deviceUdid: udid,
    userAgent,
    locales: deviceFacts.locales,
    currencies: deviceFacts.currencies,
    country: deviceFacts.country,
    calendar: deviceFacts.calendar,
    temperatureUnit: deviceFacts.temperatureUnit,
    timeZone: deviceFacts.timeZone,
    uses24HourClock: deviceFacts.uses24HourClock,
    brand: deviceFacts.brand,
    deviceName: deviceFacts.name,
    deviceYear: deviceFacts.yearClass,
    os: deviceFacts.osName,
    osVersion: deviceFacts.osVersion,
    simulator: !device.isPhysical,
    pushToken,
    auth: { ...auth, token: maskToken(auth.token) },
    user: { id, isLoggedIn, uuid, isGuest, isLoaded, isLoading },
    cart: { id: cart.id, state: cart.state, checksum: cart.checksum },
  };
  return (Object.keys(values) as (keyof typeof values)[]).map((name) => ({
    title: t(`screens.settings.info.${name}`),
    value: formatValue(values[name]),
  }));
}
