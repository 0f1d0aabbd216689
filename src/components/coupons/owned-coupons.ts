import { createSignal, useSignal } from '@/helpers/signal';

const changed = createSignal();

/** Tells the open lists that the customer has gained, used or given away a coupon. */
export const notifyOwnedCouponsChanged = changed.notify;

export const useOnOwnedCouponsChanged = (onChange: () => void) => useSignal(changed, onChange);
