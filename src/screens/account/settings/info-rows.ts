import { t } from '@/core/locale';
import type { Cart } from '@/core/records';
import type { LoginState } from '@/core/store/login';
import type { UserProfileState } from '@/core/store/user-profile';
import { device } from '@/platform/device';

export interface InfoRow {
  title: string;
  /** Empty when it is unknown. */
  value: string;
}

export interface StoredState {
  auth: LoginState['auth'];
  user: UserProfileState['user'];
  cart: Partial<Cart>;
}

interface Identifiers {
  udid?: string | null;
  userAgent?: string;
  pushToken?: string | null;
}

const SHOWN = 4;

export const masked = (token: string | null) =>
  token && (token.length > SHOWN ? token.slice(-SHOWN) : '').padStart(token.length, '*');

function asText(value: unknown) {
  if (value === undefined || value === null) return '';
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}

export function infoRows(
  { auth, user, cart }: StoredState,
  { udid, userAgent, pushToken }: Identifiers,
): InfoRow[] {
  const facts = device.facts();
  const { id, isLoggedIn, uuid, isGuest, isLoaded, isLoading } = user;
  const values = {
    version: `${device.app.version}.${device.app.build}`,
    appName: device.app.name,
    bundleId: device.app.bundleId,
    deviceId: facts.model,
    deviceUdid: udid,
    userAgent,
    locales: facts.locales,
    currencies: facts.currencies,
    country: facts.country,
    calendar: facts.calendar,
    temperatureUnit: facts.temperatureUnit,
    timeZone: facts.timeZone,
    uses24HourClock: facts.uses24HourClock,
    brand: facts.brand,
    deviceName: facts.name,
    deviceYear: facts.yearClass,
    os: facts.osName,
    osVersion: facts.osVersion,
    simulator: !device.isPhysical,
    pushToken,
    auth: { ...auth, token: masked(auth.token) },
    user: { id, isLoggedIn, uuid, isGuest, isLoaded, isLoading },
    cart: { id: cart.id, state: cart.state, checksum: cart.checksum },
  };
  return (Object.keys(values) as (keyof typeof values)[]).map((name) => ({
    title: t(`screens.settings.info.${name}`),
    value: asText(values[name]),
  }));
}
