import type { Uuid } from './types';

let count = 0;

/** Counts up, so that tests can predict the UUIDs. */
export const uuid: Uuid = () => `00000000-0000-4000-8000-${String(++count).padStart(12, '0')}`;
