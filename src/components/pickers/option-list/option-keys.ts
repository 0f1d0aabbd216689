import type { ViewInstance } from 'react-native';

/** Does nothing in native apps, which don't need keyboard navigation. */
export const useOptionKeyHandlers = (): object => NO_HANDLERS;
const NO_HANDLERS = {};

/** Does nothing in native apps, where screen readers move their focus into a new layer automatically. */
export function focusOption(_option: ViewInstance | null) {}
