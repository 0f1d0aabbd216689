import { t } from '@/core/locale';
import type { AvailableOrderMethod as Method, OrderMethod } from '@/core/order-method';
import type { DeliveryAddress, StoreChoice } from '@/core/records';

/** What the sheet shows, until it is confirmed. */
export interface Choice {
  method?: Method;
  store?: StoreChoice;
  address?: Partial<DeliveryAddress>;
}

/** What the sheet does by itself when it opens. */
export interface Opening {
  choice: Choice;
  /** The choice is applied without showing the sheet. */
  appliesAtOnce?: boolean;
  /** The direct-button method that the caller has asked for. */
  direct?: Method;
}

export const dropdownMethods = (available: readonly Method[]) =>
  available.filter(({ uiPosition }) => uiPosition['panel|dropdown']);

export const directMethods = (available: readonly Method[]) =>
  available.filter(({ uiPosition }) => uiPosition['panel|button']);

export const approachesOf = ({ selectStoreApproach }: Method) =>
  Object.keys(selectStoreApproach).filter((name) => selectStoreApproach[name]);

function warehouseEntry(): StoreChoice {
  const name = t('screens.orderMethod.stores.warehouse');
  return { id: 'warehouse', code: 'warehouse', name, address: { name } };
}

const isEnabled = (method: Method | undefined, code?: string | null) =>
  !Array.isArray(method?.enableStores) || method.enableStores.includes(code ?? '');

const storesOf = (method: Method | undefined, stores: readonly StoreChoice[]) => [
  ...(method?.selectStoreApproach.warehouse ? [warehouseEntry()] : []),
  ...stores.filter(({ code }) => isEnabled(method, code)),
];

/** The choice with a store that its method offers: the same one, else the default one, else the first. */
export function withFittingStore(choice: Choice, stores: readonly StoreChoice[]): Choice {
  const { method, store } = choice;
  const { warehouse, user } = method?.selectStoreApproach ?? {};
  if (warehouse && !user) return { ...choice, store: warehouseEntry() };
  if (!store) return choice;
  const offered = storesOf(method, stores);
  const fitting =
    offered.find(({ id }) => id === store.id) ?? offered.find(({ code }) => code === method?.defaultStore);
  return { ...choice, store: fitting ?? offered[0] };
}

interface Situation {
  code?: string;
  storeCode?: string;
  isChosen?: boolean;
  current: OrderMethod;
  available: readonly Method[];
  stores: readonly StoreChoice[];
}

/** The first choice, and the outcome of the direct-button, auto-apply and preselection checks. */
export function openingOf({ code, storeCode, isChosen, current, available, stores }: Situation): Opening {
  const offered = dropdownMethods(available);
  const named = offered.find((entry) => entry.code === (code || current.code));
  const method = named ?? offered.find(({ defaultMethod }) => defaultMethod === true) ?? offered[0];
  const places = [warehouseEntry(), ...stores];
  const store =
    places.find((place) => storeCode && place.code === storeCode) ??
    places.find(({ id }) => id === current.store.id) ??
    places.find((place) => place.code && place.code === method?.defaultStore);
  const choice = withFittingStore({ method, store, address: current.deliveryAddress }, stores);

  const direct = directMethods(available).find((entry) => code && entry.code === code);
  if (direct) return { choice, direct };

  // At a table, or by an old link, it would change without a question how the customer orders.
  const auto = !named && !current.code && available.find(({ autoApply }) => autoApply === true);
  if (auto) {
    const approaches = approachesOf(auto);
    const [first, second] = storesOf(method, stores);
    const only = approaches.includes('user') && !second ? first : undefined;
    if (only || !approaches.length || approaches.includes('checkout')) {
      return { choice: { ...choice, method: auto, store: only ?? choice.store }, appliesAtOnce: true };
    }
  }

  const isPreselected = Boolean(code) && method?.code === code && method?.selectStoreApproach.user;
  const isStoreAcceptable =
    store?.code && (!storeCode || store.code === storeCode) && isEnabled(method, store.code);
  const isAgreed = isChosen || !current.code || !isDirty(choice, current);
  return { choice, appliesAtOnce: Boolean(isPreselected && isStoreAcceptable && isAgreed) };
}

/** Whether confirming the choice would change the current order method. */
export function isDirty({ method, store, address }: Choice, current: OrderMethod) {
  const { user, warehouse } = method?.selectStoreApproach ?? {};
  return (
    method?.code !== current.code ||
    (Boolean(user || warehouse) && store?.id !== current.store.id) ||
    JSON.stringify(address ?? {}) !== JSON.stringify(current.deliveryAddress ?? {})
  );
}
