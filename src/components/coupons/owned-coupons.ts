import { createSignal, useSignal } from '@/platform/signal';

const ownedCouponsSignal = createSignal();

/** Notifies mounted lists that the customer has received, used or given away a coupon. */
export const notifyOwnedCouponsChanged = ownedCouponsSignal.notify;

export const useOnOwnedCouponsChanged = (onChange: () => void) => useSignal(ownedCouponsSignal, onChange);
