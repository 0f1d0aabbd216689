import { isRecord } from './json';
import type { Json } from './records';
import { getCurrentSettings, SystemSettingService } from './settings';
import { type RootState, stateStore } from './store';
import type { StoredOrderMethod } from './store/order-method';

type Flags = Record<string, boolean>;

/** An order method that the shop offers, with all its flags as booleans. */
export interface AvailableOrderMethod extends Partial<StoredOrderMethod> {
  selectStoreApproach: Flags;
  uiPosition: Flags;
}

/** The selected order method, merged with its configuration. */
export interface OrderMethod extends StoredOrderMethod {
  enableDineInSelfCheckout: boolean;
  enableDineInQrCodeCheckout: boolean;
  topLevelCategoryCode: string | null;
}

const DEFAULT_STORE_APPROACHES: Flags = {
  user: false,
  deliveryAddress: false,
  nfc: false,
  qrCode: false,
  checkout: false,
  warehouse: false,
};

const DEFAULT_UI_POSITIONS: Flags = {
  'panel|dropdown': false,
  'panel|button': false,
  'tabBar|nfc': false,
  'tabBar|qrCode': false,
};

/** Returns the default flags with `value` merged into them. A string enables the flag with that name. */
function toFlags(defaults: Flags, value: Json): Flags {
  if (isRecord(value)) return { ...defaults, ...value };
  return typeof value === 'string' && value ? { ...defaults, [value]: true } : defaults;
}

const createEnabledFlags = (names: string[]) => Object.fromEntries(names.map((name) => [name, true]));

const isUnset = (value: Json) =>
  !value ||
  (typeof value === 'object' && Object.values(value).every((item) => item === undefined || item === null));

/**
 * Returns a function that caches its last result, so that selectors return the same object until an input
 * changes.
 */
function createMemo<Result>() {
  let cached: { inputs: unknown[]; result: Result } | undefined;
  return (inputs: unknown[], compute: () => Result) => {
    if (!cached?.inputs.every((input, index) => input === inputs[index]))
      cached = { inputs, result: compute() };
    return cached.result;
  };
}

const selectStoredOrderMethod = (state: RootState) => state.orderMethod.orderMethod;

const memoiseAvailableOrderMethods = createMemo<AvailableOrderMethod[]>();
const memoiseOrderMethod = createMemo<OrderMethod>();

function getAvailableOrderMethod(): AvailableOrderMethod[] {
  return memoiseAvailableOrderMethods(
    [getCurrentSettings(), selectStoredOrderMethod(stateStore.getState())],
    () => {
      const entries: Json = SystemSettingService.getThemeConfig('availableOrderMethod');
      return (Array.isArray(entries) ? entries : [])
        .filter((entry) => entry.disabled !== true)
        .map((entry) => {
          const { selectStoreBy, selectStoreApproach, uiPosition } = entry;
          const hasSelectStoreBy =
            isRecord(selectStoreBy) || (selectStoreBy && typeof selectStoreBy === 'string');
          return {
            ...entry,
            selectStoreApproach: toFlags(
              DEFAULT_STORE_APPROACHES,
              hasSelectStoreBy ? selectStoreBy : selectStoreApproach,
            ),
            uiPosition: toFlags(
              DEFAULT_UI_POSITIONS,
              Array.isArray(uiPosition) ? createEnabledFlags(uiPosition) : uiPosition,
            ),
          };
        });
    },
  );
}

/**
 * Returns the code of a store's top-level category. The setting is either one code for all stores, or a list
 * with entries for individual stores.
 */
function resolveTopLevelCategory(storeCode: string | null | undefined, setting: Json): string | null {
  let code = setting;
  if (Array.isArray(setting)) {
    const matchingEntry =
      (storeCode &&
        (setting.find(({ stores }) => Array.isArray(stores) && stores.includes(storeCode)) ??
          setting.find(({ store }) => store === storeCode))) ||
      setting.find(({ store, stores }) => !store && isUnset(stores));
    code = matchingEntry?.code;
  }
  if (!code || typeof code !== 'string') return null;
  // Without a store, the placeholder in the category code cannot be filled, so there is no matching category.
  if (!storeCode) return code.includes('{{storeCode}}') ? null : code;
  return code.replaceAll('{{storeCode}}', () => storeCode);
}

function isEnabledForStore(storeCode: string | null | undefined, setting: Json) {
  if (typeof setting === 'boolean') return setting;
  return Array.isArray(setting?.store) && setting.store.includes(storeCode);
}

function getOrderMethod(state = stateStore.getState()): OrderMethod {
  const storedOrderMethod = selectStoredOrderMethod(state);
  const availableOrderMethods = getAvailableOrderMethod();
  return memoiseOrderMethod([storedOrderMethod, availableOrderMethods], () => {
    const configuration = availableOrderMethods.find(({ code }) => code === storedOrderMethod.code);
    const { topLevelCategory, ...merged } = { ...storedOrderMethod, ...configuration };
    const storeCode = storedOrderMethod.store?.code;
    return {
      ...merged,
      enableDineInSelfCheckout: isEnabledForStore(storeCode, merged.enableDineInSelfCheckout),
      enableDineInQrCodeCheckout: isEnabledForStore(storeCode, merged.enableDineInQrCodeCheckout),
      topLevelCategoryCode: resolveTopLevelCategory(storeCode, configuration?.topLevelCategory),
    } as OrderMethod;
  });
}

/** Returns whether the order method is available and has the table, address or store that it needs. */
function isValid(orderMethod: StoredOrderMethod = getOrderMethod()) {
  const availableOrderMethods = getAvailableOrderMethod();
  const { code, selectStoreApproach: approach, table, deliveryAddress, store } = orderMethod;
  if (
    availableOrderMethods.length > 0 &&
    (!code || !availableOrderMethods.some((entry) => entry.code === code))
  )
    return false;
  if ((approach?.nfc || approach?.qrCode) && isUnset(table)) return false;
  // Delivery also needs a selected store. Otherwise, the order would go to the store that the cart already
  // has.
  if (approach?.deliveryAddress && (isUnset(deliveryAddress) || isUnset(store))) return false;
  return !approach?.user || !!approach.warehouse || !isUnset(store);
}

/** Reads the available order methods and the selected one from the current state and settings. */
export const OrderMethodService = {
  getAvailableOrderMethod,
  getOrderMethod,
  isValid,
  resolveTopLevelCategory,

  /**
   * Returns the order methods for a position in the UI. "panel" matches both "panel|dropdown" and
   * "panel|button".
   */
  filterOrderMethodByUiPosition: (entries: AvailableOrderMethod[], position: string) =>
    entries.filter(({ uiPosition }) =>
      Object.entries(uiPosition).some(([name, isEnabled]) => isEnabled === true && name.includes(position)),
    ),

  /** Does nothing. */
  init() {},
  /** Does nothing. To store an order method, call `refreshOrderMethod` in `services/cart`. */
  updateOrderMethod(_orderMethod?: unknown) {},
};
