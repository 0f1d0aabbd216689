import { dayjs } from '@/core/dates';
import type { Store } from '@/core/records';
import { serverNow } from '@/core/shop-clock';
import { stateStore } from '@/core/store';

/** Finds a store in the store list. Stores in other records have no opening hours. */
export const findListedStore = (code?: string | null) =>
  code ? stateStore.getState().stores.stores.find((store) => store.code === code) : undefined;

/**
 * Whether the store is open now. Without opening hours for today, stores in the store list count as closed
 * and all others as open.
 */
export function isStoreOpen(store?: Pick<Store, 'code' | 'todayOpenTimeSlots'> | null) {
  const listedStore = findListedStore(store?.code);
  const slots = (listedStore ?? store)?.todayOpenTimeSlots ?? [];
  if (!slots.length) return !listedStore;
  const now = dayjs(serverNow());
  return slots.some(({ start, end }) => now.isAfter(start) && now.isBefore(end));
}
