import { clearOrderMethodAction, refreshOrderMethodAction } from '@/core/actions';
import { type AvailableOrderMethod, OrderMethodService } from '@/core/order-method';
import { onSignOut, stateStore } from '@/core/store';
import type { StoredOrderMethod } from '@/core/store/order-method';

/** The warehouse, or the method's only store. */
function storeFor({ selectStoreApproach, enableStores }: AvailableOrderMethod) {
  if (selectStoreApproach.warehouse) return { id: 'warehouse', code: 'warehouse' };
  if (!selectStoreApproach.user) return undefined;
  const { stores } = stateStore.getState().stores;
  const offered = stores.filter(
    ({ code }) => !Array.isArray(enableStores) || enableStores.includes(code ?? ''),
  );
  return offered.length === 1 ? offered[0] : undefined;
}

/**
 * The method of a shop that offers only one for choice and marks it `autoApply`, unless the customer still has to name
 * a store, an address or a table.
 */
function onlyOrderMethod() {
  const available = OrderMethodService.getAvailableOrderMethod();
  // A table is opened by its code or tag, which is no choice in the sheet.
  const listed = OrderMethodService.filterOrderMethodByUiPosition(available, 'panel|dropdown');
  const [method, ...others] = listed.length ? listed : available;
  if (method?.autoApply !== true || others.length) return;
  const chosen = { ...method, store: storeFor(method) } as StoredOrderMethod;
  return OrderMethodService.isValid(chosen) ? chosen : undefined;
}

/** Whether the method was applied without asking the customer. */
export function isAutoApplied({ code, store }: StoredOrderMethod) {
  const only = onlyOrderMethod();
  return only?.code === code && only.store?.id === store.id;
}

/** Applies the shop's only order method. A cart takes it on when it is made or opened. */
export function autoApplyOrderMethod() {
  const method = onlyOrderMethod();
  if (method && !OrderMethodService.isValid()) stateStore.dispatch(refreshOrderMethodAction(method));
}

onSignOut(autoApplyOrderMethod);

/** After a meal the shop's only method applies again. */
export function resetOrderMethod() {
  stateStore.dispatch(clearOrderMethodAction());
  autoApplyOrderMethod();
}
