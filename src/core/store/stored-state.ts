import { isRecord } from '../json';
import type { Json } from '../records';
import type { RootState } from '.';
import type { CartState } from './cart';
import type { ConfigState } from './config';

/** The slices that are stored on the device and restored on launch. */
export const PERSISTED_SLICES = [
  'brand',
  'cart',
  'checksums',
  'config',
  'country',
  'currencies',
  'login',
  'metaDefinitions',
  'orderMethod',
  'systemSetting',
] as const satisfies readonly (keyof RootState)[];

export type PersistedState = Pick<RootState, (typeof PERSISTED_SLICES)[number]>;

/**
 * Returns a slice without its secrets: the login token and the coupon codes. The next cart response contains
 * the coupon codes again.
 */
export function removeSecrets(state: RootState, key: keyof PersistedState) {
  if (key === 'login') return { auth: { ...state.login.auth, token: undefined } };
  if (key === 'cart') return { ...state.cart, cart: { ...state.cart.cart, cartCouponTokens: undefined } };
  return state[key];
}

const getValueKind = (value: Json) => {
  if (value === null || value === undefined) return 'nothing';
  return Array.isArray(value) ? 'list' : isRecord(value) ? 'record' : 'value';
};

/**
 * Merges a stored value into its initial value. Fields that are missing or have an unexpected type keep their
 * initial value, because a single wrong field could make every launch fail.
 */
export function mergeStoredValue(initialValue: Json, storedValue: Json): Json {
  const kind = getValueKind(initialValue);
  if (kind === 'nothing') return storedValue === undefined ? initialValue : storedValue;
  if (kind !== getValueKind(storedValue)) return initialValue;
  if (kind === 'list') return storedValue.filter((entry: Json) => entry !== null);
  if (kind === 'value') return storedValue;
  const mergedRecord = { ...storedValue };
  for (const [key, value] of Object.entries(initialValue))
    mergedRecord[key] = mergeStoredValue(value, storedValue[key]);
  return mergedRecord;
}

const isString = (value: Json) => typeof value === 'string';

// The initial values of the cart IDs and the API URL are empty, so `mergeStoredValue` cannot check the types
// of the stored values. Check them here, because an invalid value would break requests.

/** Returns whether a value can be a cart ID. Some servers send numeric cart IDs. */
const isCartId = (value: Json): boolean => isString(value) || typeof value === 'number';
const filterCartIds = (ids: CartState['cartIds']) =>
  Object.fromEntries(Object.entries(ids).filter(([, id]) => isCartId(id)));

/**
 * Converts the stored guest cart IDs to lists. Earlier app versions stored a single ID per commerce channel.
 */
export const toGuestCartIds = (ids: Record<string, Json>): CartState['guestCartIds'] =>
  Object.fromEntries(
    Object.entries(ids).map(([channel, storedIds]) => [channel, [storedIds].flat().filter(isCartId)]),
  );

export const removeInvalidCartIds = (cart: CartState): CartState => ({
  ...cart,
  cartIds: filterCartIds(cart.cartIds),
  guestCartIds: toGuestCartIds(cart.guestCartIds),
});

export const removeInvalidEndpoint = (config: ConfigState): ConfigState => ({
  ...config,
  apiEndpoint: isString(config.apiEndpoint) ? config.apiEndpoint : null,
});
