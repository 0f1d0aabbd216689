import { refreshOrderMethodAction } from '@/core/actions';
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
 * Chooses the order method of a shop that has only one and marks it `autoApply`, unless the customer still has to name
 * a store, an address or a table. A cart takes the method on when it is made or opened.
 */
export function applyOnlyOrderMethod() {
  const [method, ...others] = OrderMethodService.getAvailableOrderMethod();
  if (method?.autoApply !== true || others.length || OrderMethodService.isValid()) return;
  const chosen = { ...method, store: storeFor(method) } as StoredOrderMethod;
  if (OrderMethodService.isValid(chosen)) stateStore.dispatch(refreshOrderMethodAction(chosen));
}

onSignOut(applyOnlyOrderMethod);
