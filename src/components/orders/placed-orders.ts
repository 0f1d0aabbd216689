import { createSignal, useSignal } from '@/helpers/signal';

const placed = createSignal();

/** Tells an open order list that it lacks the newest order. */
export const notifyOrderPlaced = placed.notify;

export const useOnOrderPlaced = (onPlaced: () => void) => useSignal(placed, onPlaced);
