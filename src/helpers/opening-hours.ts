import { dayjs } from '@/core/dates';
import type { Store } from '@/core/records';
import { stateStore } from '@/core/store';

/** The store as the list of stores has it; other records name a store without its hours. */
export const getListedStore = (code?: string | null) =>
  code ? stateStore.getState().stores.stores.find((store) => store.code === code) : undefined;

/** Whether a store takes orders now. A listed store without hours today is closed; others are not asked for any. */
export function isStoreOpen(store?: Pick<Store, 'code' | 'todayOpenTimeSlots'> | null) {
  const listed = getListedStore(store?.code);
  const slots = (listed ?? store)?.todayOpenTimeSlots ?? [];
  if (!slots.length) return !listed;
  const now = dayjs();
  return slots.some(({ start, end }) => now.isAfter(start) && now.isBefore(end));
}
