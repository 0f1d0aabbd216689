import { dayjs } from '@/core/dates';
import type { Store } from '@/core/records';
import { serverNow, shopNow, toShopTime } from '@/core/shop-clock';
import { stateStore } from '@/core/store';

/**
 * Finds a store in the store list. Use this to get a store's opening hours, because store records from other
 * responses may lack them.
 */
export const findListedStore = (code?: string | null) =>
  code ? stateStore.getState().stores.stores.find((store) => store.code === code) : undefined;

/** Returns whether the store list still has the opening hours of an earlier day. */
export function areOpeningHoursOutdated() {
  const { updatedAt } = stateStore.getState().stores;
  return Boolean(updatedAt) && toShopTime(updatedAt).isBefore(shopNow(), 'day');
}

/**
 * Returns whether the store is open now. If there are no opening hours for today, a store from the store list
 * counts as closed, and any other store counts as open. On a new day, listed stores count as open until their
 * new opening hours have loaded. Otherwise, customers who return would see "Store Closed" for a moment.
 */
export function isStoreOpen(store?: Pick<Store, 'code' | 'todayOpenTimeSlots'> | null) {
  const listedStore = findListedStore(store?.code);
  if (listedStore && areOpeningHoursOutdated()) return true;
  const openTimeSlots = (listedStore ?? store)?.todayOpenTimeSlots ?? [];
  if (!openTimeSlots.length) return !listedStore;
  const now = dayjs(serverNow());
  return openTimeSlots.some(({ start, end }) => now.isAfter(start) && now.isBefore(end));
}
