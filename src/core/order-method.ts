import { isRecord } from './json';
import type { Json } from './records';
import { getCurrentSettings, SystemSettingService } from './settings';
import { type RootState, stateStore } from './store';
import type { StoredOrderMethod } from './store/order-method';

type Flags = Record<string, boolean>;

/** An order method that the shop offers, with its flags normalised. */
export interface AvailableOrderMethod extends Partial<StoredOrderMethod> {
  selectStoreApproach: Flags;
  uiPosition: Flags;
}

/** The chosen order method, merged with its configuration. */
export interface OrderMethod extends StoredOrderMethod {
  enableDineInSelfCheckout: boolean;
  enableDineInQrCodeCheckout: boolean;
  topLevelCategoryCode: string | null;
}

const NO_APPROACH: Flags = {
  user: false,
  deliveryAddress: false,
  nfc: false,
  qrCode: false,
  checkout: false,
  warehouse: false,
};

const NO_POSITION: Flags = {
  'panel|dropdown': false,
  'panel|button': false,
  'tabBar|nfc': false,
  'tabBar|qrCode': false,
};

/** A name turns its flag on; an object is merged over the defaults. */
function toFlags(defaults: Flags, value: Json): Flags {
  if (isRecord(value)) return { ...defaults, ...value };
  return typeof value === 'string' && value ? { ...defaults, [value]: true } : defaults;
}

const allSet = (names: string[]) => Object.fromEntries(names.map((name) => [name, true]));

const isEmpty = (value: Json) =>
  !value ||
  (typeof value === 'object' &&
    Object.values(value).every((member) => member === undefined || member === null));

/** Memoises on the inputs, so that selectors get a stable result. */
function remembered<Result>() {
  let last: { inputs: unknown[]; result: Result } | undefined;
  return (inputs: unknown[], compute: () => Result) => {
    if (!last?.inputs.every((input, index) => input === inputs[index])) last = { inputs, result: compute() };
    return last.result;
  };
}

const storedIn = (state: RootState) => state.orderMethod.orderMethod;

const rememberAvailable = remembered<AvailableOrderMethod[]>();
const rememberCurrent = remembered<OrderMethod>();

function getAvailableOrderMethod(): AvailableOrderMethod[] {
  return rememberAvailable([getCurrentSettings(), storedIn(stateStore.getState())], () => {
    const entries: Json = SystemSettingService.getThemeConfig('availableOrderMethod');
    return (Array.isArray(entries) ? entries : [])
      .filter((entry) => entry.disabled !== true)
      .map((entry) => {
        const { selectStoreBy, selectStoreApproach, uiPosition } = entry;
        const hasNewName = isRecord(selectStoreBy) || (selectStoreBy && typeof selectStoreBy === 'string');
        return {
          ...entry,
          selectStoreApproach: toFlags(NO_APPROACH, hasNewName ? selectStoreBy : selectStoreApproach),
          uiPosition: toFlags(NO_POSITION, Array.isArray(uiPosition) ? allSet(uiPosition) : uiPosition),
        };
      });
  });
}

/** The category code for a store: a text for all stores, or the fitting entry of a list. */
function resolveTopLevelCategory(storeCode: string | null | undefined, setting: Json): string | null {
  let code = setting;
  if (Array.isArray(setting)) {
    const entry =
      (storeCode &&
        (setting.find(({ stores }) => Array.isArray(stores) && stores.includes(storeCode)) ??
          setting.find(({ store }) => store === storeCode))) ||
      setting.find(({ store, stores }) => !store && isEmpty(stores));
    code = entry?.code;
  }
  if (!code || typeof code !== 'string') return null;
  // Without a store the code would name a category that does not exist.
  if (!storeCode) return code.includes('{{storeCode}}') ? null : code;
  return code.replaceAll('{{storeCode}}', () => storeCode);
}

function isOnFor(storeCode: string | null | undefined, setting: Json) {
  if (typeof setting === 'boolean') return setting;
  return Array.isArray(setting?.store) && setting.store.includes(storeCode);
}

function getOrderMethod(state = stateStore.getState()): OrderMethod {
  const stored = storedIn(state);
  const available = getAvailableOrderMethod();
  return rememberCurrent([stored, available], () => {
    const entry = available.find(({ code }) => code === stored.code);
    const { topLevelCategory, ...merged } = { ...stored, ...entry };
    const storeCode = stored.store?.code;
    return {
      ...merged,
      enableDineInSelfCheckout: isOnFor(storeCode, merged.enableDineInSelfCheckout),
      enableDineInQrCodeCheckout: isOnFor(storeCode, merged.enableDineInQrCodeCheckout),
      topLevelCategoryCode: resolveTopLevelCategory(storeCode, entry?.topLevelCategory),
    } as OrderMethod;
  });
}

/** Whether the choice is complete enough to shop with. */
function isValid(orderMethod: StoredOrderMethod = getOrderMethod()) {
  const available = getAvailableOrderMethod();
  const { code, selectStoreApproach: approach, table, deliveryAddress, store } = orderMethod;
  if (available.length > 0 && (!code || !available.some((entry) => entry.code === code))) return false;
  if ((approach?.nfc || approach?.qrCode) && isEmpty(table)) return false;
  // The address decides on the store, and without it the order would go to whatever store the cart has.
  if (approach?.deliveryAddress && (isEmpty(deliveryAddress) || isEmpty(store))) return false;
  return !approach?.user || !!approach.warehouse || !isEmpty(store);
}

/** How the customer orders. Everything is read from the store and the settings at each call. */
export const OrderMethodService = {
  getAvailableOrderMethod,
  getOrderMethod,
  isValid,
  resolveTopLevelCategory,

  /** The entries offered at a position; "panel" stands for both places of the sheet. */
  filterOrderMethodByUiPosition: (entries: AvailableOrderMethod[], position: string) =>
    entries.filter(({ uiPosition }) =>
      Object.entries(uiPosition).some(([name, isSet]) => isSet === true && name.includes(position)),
    ),

  init() {},
  updateOrderMethod(_orderMethod?: unknown) {},
};
