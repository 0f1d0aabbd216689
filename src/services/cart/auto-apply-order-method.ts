import { clearOrderMethodAction, refreshOrderMethodAction } from '@/core/actions';
import { type AvailableOrderMethod, OrderMethodService } from '@/core/order-method';
import { onSignOut, stateStore } from '@/core/store';
import type { StoredOrderMethod } from '@/core/store/order-method';

/**
 * Returns the store that the app can select without asking the customer: the warehouse, or the only available
 * store.
 */
function findDefaultStore({ selectStoreApproach, enableStores }: AvailableOrderMethod) {
  if (selectStoreApproach.warehouse) return { id: 'warehouse', code: 'warehouse' };
  if (!selectStoreApproach.user) return undefined;
  const { stores } = stateStore.getState().stores;
  const availableStores = stores.filter(
    ({ code }) => !Array.isArray(enableStores) || enableStores.includes(code ?? ''),
  );
  return availableStores.length === 1 ? availableStores[0] : undefined;
}

/**
 * Returns the order method to apply automatically: the only one that customers can select, if it is marked
 * `autoApply`. Returns `undefined` if the customer still has to select a store, an address or a table.
 */
function findAutoApplyMethod() {
  const availableMethods = OrderMethodService.getAvailableOrderMethod();
  // Ignore dine-in methods, which customers start by scanning a table's QR code or NFC tag.
  const selectableMethods = OrderMethodService.filterOrderMethodByUiPosition(
    availableMethods,
    'panel|dropdown',
  );
  const [method, ...otherMethods] = selectableMethods.length ? selectableMethods : availableMethods;
  if (method?.autoApply !== true || otherMethods.length) return;
  const orderMethod = { ...method, store: findDefaultStore(method) } as StoredOrderMethod;
  return OrderMethodService.isValid(orderMethod) ? orderMethod : undefined;
}

/** Returns whether this order method and its store are the ones that the app applies automatically. */
export function isAutoApplied({ code, store }: StoredOrderMethod) {
  const autoApplyMethod = findAutoApplyMethod();
  return autoApplyMethod?.code === code && autoApplyMethod.store?.id === store.id;
}

/**
 * Applies the shop's only order method, unless the customer has already selected a valid order method. The
 * cart gets the order method's settings later, when the cart is created or opened.
 */
export function autoApplyOrderMethod() {
  const method = findAutoApplyMethod();
  if (method && !OrderMethodService.isValid()) stateStore.dispatch(refreshOrderMethodAction(method));
}

onSignOut(autoApplyOrderMethod);

/** Clears the order method after a meal, then reapplies the shop's only order method, if there is one. */
export function resetOrderMethod() {
  stateStore.dispatch(clearOrderMethodAction());
  autoApplyOrderMethod();
}
