import { t } from '@/core/locale';
import type { AvailableOrderMethod as Method, OrderMethod } from '@/core/order-method';
import type { DeliveryAddress, StoreOrWarehouse } from '@/core/records';

/** The customer's selection in the order method sheet. */
export interface OrderMethodChoice {
  method?: Method;
  store?: StoreOrWarehouse;
  address?: Partial<DeliveryAddress>;
}

export interface InitialSheetState {
  choice: OrderMethodChoice;
  /** Whether to confirm the choice without showing the sheet. */
  shouldAutoConfirm?: boolean;
  /**
   * The requested order method, if it has its own button instead of a dropdown option. Its scanner opens
   * immediately.
   */
  directMethod?: Method;
}

export const getDropdownMethods = (availableMethods: readonly Method[]) =>
  availableMethods.filter(({ uiPosition }) => uiPosition['panel|dropdown']);

/** Returns the order methods that have their own button below the dropdown fields. */
export const getDirectMethods = (availableMethods: readonly Method[]) =>
  availableMethods.filter(({ uiPosition }) => uiPosition['panel|button']);

export const approachesOf = ({ selectStoreApproach }: Method) =>
  Object.keys(selectStoreApproach).filter((name) => selectStoreApproach[name]);

function createWarehouseStore(): StoreOrWarehouse {
  const name = t('screens.orderMethod.stores.warehouse');
  return { id: 'warehouse', code: 'warehouse', name, address: { name } };
}

const isStoreEnabled = (method: Method | undefined, code?: string | null) =>
  !Array.isArray(method?.enableStores) || method.enableStores.includes(code ?? '');

const getOfferedStores = (method: Method | undefined, stores: readonly StoreOrWarehouse[]) => [
  ...(method?.selectStoreApproach.warehouse ? [createWarehouseStore()] : []),
  ...stores.filter(({ code }) => isStoreEnabled(method, code)),
];

/**
 * Ensures that the order method offers the selected store. Otherwise, selects the method's default store or
 * its only store. If there is neither, the customer has to select a store.
 */
export function ensureOfferedStore(
  choice: OrderMethodChoice,
  stores: readonly StoreOrWarehouse[],
): OrderMethodChoice {
  const { method, store } = choice;
  const { warehouse, user } = method?.selectStoreApproach ?? {};
  if (warehouse && !user) return { ...choice, store: createWarehouseStore() };
  const offeredStores = getOfferedStores(method, stores);
  const matchingStore =
    offeredStores.find(({ id }) => id === store?.id) ??
    offeredStores.find(({ code }) => code && code === method?.defaultStore);
  return { ...choice, store: matchingStore ?? (offeredStores.length === 1 ? offeredStores[0] : undefined) };
}

interface InitialSheetInput {
  code?: string;
  storeCode?: string;
  isChosen?: boolean;
  currentMethod: OrderMethod;
  availableMethods: readonly Method[];
  stores: readonly StoreOrWarehouse[];
}

/** Returns the order method and store to preselect, and whether to confirm them without showing the sheet. */
export function getInitialSheetState({
  code,
  storeCode,
  isChosen,
  currentMethod,
  availableMethods,
  stores,
}: InitialSheetInput): InitialSheetState {
  const dropdownMethods = getDropdownMethods(availableMethods);
  const matchingMethod = dropdownMethods.find((item) => item.code === (code || currentMethod.code));
  const preselectedMethod =
    matchingMethod ??
    dropdownMethods.find(({ defaultMethod }) => defaultMethod === true) ??
    dropdownMethods[0];
  const allStores = [createWarehouseStore(), ...stores];
  const preselectedStore =
    allStores.find((item) => storeCode && item.code === storeCode) ??
    allStores.find(({ id }) => id === currentMethod.store.id) ??
    allStores.find((item) => item.code && item.code === preselectedMethod?.defaultStore);
  const choice = ensureOfferedStore(
    { method: preselectedMethod, store: preselectedStore, address: currentMethod.deliveryAddress },
    stores,
  );

  const directMethod = getDirectMethods(availableMethods).find((item) => code && item.code === code);
  if (directMethod) return { choice, directMethod };

  // Auto-apply an order method only if none is selected yet. Otherwise, for example at a table, the customer
  // has to confirm the change.
  const autoApplyMethod =
    !matchingMethod && !currentMethod.code && availableMethods.find(({ autoApply }) => autoApply === true);
  if (autoApplyMethod) {
    const approaches = approachesOf(autoApplyMethod);
    const [firstStore, secondStore] = getOfferedStores(preselectedMethod, stores);
    const onlyStore = approaches.includes('user') && !secondStore ? firstStore : undefined;
    if (onlyStore || !approaches.length || approaches.includes('checkout')) {
      return {
        choice: { ...choice, method: autoApplyMethod, store: onlyStore ?? choice.store },
        shouldAutoConfirm: true,
      };
    }
  }

  const canConfirmMethod =
    Boolean(code) && preselectedMethod?.code === code && preselectedMethod?.selectStoreApproach.user;
  const canConfirmStore =
    preselectedStore?.code &&
    preselectedStore.id === choice.store?.id &&
    (!storeCode || preselectedStore.code === storeCode) &&
    isStoreEnabled(preselectedMethod, preselectedStore.code);
  const canReplaceCurrentMethod =
    isChosen || !currentMethod.code || !changesOrderMethod(choice, currentMethod);
  return {
    choice,
    shouldAutoConfirm: Boolean(canConfirmMethod && canConfirmStore && canReplaceCurrentMethod),
  };
}

/** Returns whether the choice differs from the current order method. */
export function changesOrderMethod(
  { method, store, address }: OrderMethodChoice,
  currentMethod: OrderMethod,
) {
  const { user, warehouse } = method?.selectStoreApproach ?? {};
  return (
    method?.code !== currentMethod.code ||
    (Boolean(user || warehouse) && store?.id !== currentMethod.store.id) ||
    JSON.stringify(address ?? {}) !== JSON.stringify(currentMethod.deliveryAddress ?? {})
  );
}
