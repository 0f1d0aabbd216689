import type { PageMemory } from './types';

/** Does nothing on phones, which have no page to reload. */
export const pageMemory: PageMemory = { take: () => undefined, save() {}, remove() {} };
