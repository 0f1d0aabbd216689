import type { Uuid } from './types';

let count = 0;

/** Counts upwards, so that a test knows what comes. */
export const uuid: Uuid = () => `00000000-0000-4000-8000-${String(++count).padStart(12, '0')}`;
