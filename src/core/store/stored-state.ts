import { isRecord } from '../json';
import type { Json } from '../records';
import type { RootState } from '.';
import type { CartState } from './cart';
import type { ConfigState } from './config';

/** The slices that outlive the application. */
export const PERSISTED = [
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

export type PersistedState = Pick<RootState, (typeof PERSISTED)[number]>;

/** A slice as the snapshot holds it. The codes of applied coupons come back with the next read of the cart. */
export function withoutSecrets(state: RootState, key: keyof PersistedState) {
  if (key === 'login') return { auth: { ...state.login.auth, token: undefined } };
  if (key === 'cart') return { ...state.cart, cart: { ...state.cart.cart, cartCouponTokens: undefined } };
  return state[key];
}

const kindOf = (value: Json) => {
  if (value === null || value === undefined) return 'nothing';
  return Array.isArray(value) ? 'list' : isRecord(value) ? 'record' : 'value';
};

/**
 * Fields that another build did not know, or stored in another form, keep their initial value. A single wrong one
 * would stop every start.
 */
export function complete(initial: Json, stored: Json): Json {
  const kind = kindOf(initial);
  if (kind === 'nothing') return stored === undefined ? initial : stored;
  if (kind !== kindOf(stored)) return initial;
  if (kind === 'list') return stored.filter((entry: Json) => entry !== null);
  if (kind === 'value') return stored;
  const completed = { ...stored };
  for (const [key, value] of Object.entries(initial)) completed[key] = complete(value, stored[key]);
  return completed;
}

const isText = (value: Json) => typeof value === 'string';

// Requests are built from the carts' ids and the server's URL, whose initial values do not tell what they are.

/** Some servers number their carts. */
const isId = (value: Json): boolean => isText(value) || typeof value === 'number';
const onlyIds = (ids: CartState['cartIds']) =>
  Object.fromEntries(Object.entries(ids).filter(([, id]) => isId(id)));

/** Earlier versions kept a single cart for each channel. */
export const listsOfIds = (ids: Record<string, Json>): CartState['guestCartIds'] =>
  Object.fromEntries(Object.entries(ids).map(([channel, list]) => [channel, [list].flat().filter(isId)]));

export const withUsableIds = (cart: CartState): CartState => ({
  ...cart,
  cartIds: onlyIds(cart.cartIds),
  guestCartIds: listsOfIds(cart.guestCartIds),
});

export const withTextUrl = (config: ConfigState): ConfigState => ({
  ...config,
  apiEndpoint: isText(config.apiEndpoint) ? config.apiEndpoint : null,
});
