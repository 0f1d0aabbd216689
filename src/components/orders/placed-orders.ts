import { newSignal, useSignal } from '@/helpers/signal';

const placed = newSignal();

/** Tells an open order list that it lacks the newest order. */
export const notifyOrderPlaced = placed.notify;

export const useOnOrderPlaced = (onPlaced: () => void) => useSignal(placed, onPlaced);
