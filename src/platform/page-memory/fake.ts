/*
 * Remembers nothing: `save` drops its value, and `take` returns undefined.
 */
import type { PageMemory } from './types';

export const pageMemory: PageMemory = { take: () => undefined, save() {}, remove() {} };
