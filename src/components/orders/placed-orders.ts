import { createSignal, useSignal } from '@/helpers/signal';

const orderPlacedSignal = createSignal();

/** Notifies the order list, if it is mounted, that there is a new order. */
export const notifyOrderPlaced = orderPlacedSignal.notify;

export const useOnOrderPlaced = (onPlaced: () => void) => useSignal(orderPlacedSignal, onPlaced);
