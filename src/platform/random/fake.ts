import type { Uuid } from './types';

let count = 0;

/** Returns consecutive UUIDs, so that tests can predict them. */
export const uuid: Uuid = () => `00000000-0000-4000-8000-${String(++count).padStart(12, '0')}`;
