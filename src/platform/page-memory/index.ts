import type { PageMemory } from './types';

/** Phones have no page reload to survive. */
export const pageMemory: PageMemory = { take: () => undefined, keep() {}, forget() {} };
