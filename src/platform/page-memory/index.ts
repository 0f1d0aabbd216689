import type { PageMemory } from './types';

/** Applications on phones begin anew. */
export const pageMemory: PageMemory = { take: () => undefined, keep() {}, forget() {} };
