import { createSignal, useSignal } from '@/platform/signal';

const orderPlacedSignal = createSignal();

/** Notifies the order list of a new order. This has no effect while the list is not mounted. */
export const notifyOrderPlaced = orderPlacedSignal.notify;

export const useOnOrderPlaced = (onPlaced: () => void) => useSignal(orderPlacedSignal, onPlaced);
