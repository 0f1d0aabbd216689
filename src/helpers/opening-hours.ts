import { dayjs } from '@/core/dates';
import type { Store } from '@/core/records';
import { serverNow } from '@/core/shop-clock';
import { stateStore } from '@/core/store';

/** The store from the store list; stores embedded in other records lack opening hours. */
export const getListedStore = (code?: string | null) =>
  code ? stateStore.getState().stores.stores.find((store) => store.code === code) : undefined;

/** Whether a store takes orders now. Without hours for today a listed store is closed and an unlisted one open. */
export function isStoreOpen(store?: Pick<Store, 'code' | 'todayOpenTimeSlots'> | null) {
  const listed = getListedStore(store?.code);
  const slots = (listed ?? store)?.todayOpenTimeSlots ?? [];
  if (!slots.length) return !listed;
  const now = dayjs(serverNow());
  return slots.some(({ start, end }) => now.isAfter(start) && now.isBefore(end));
}
