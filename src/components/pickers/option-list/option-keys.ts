import type { ViewInstance } from 'react-native';

/** Returns no handlers in native apps, which don't need keyboard navigation. */
export const useOptionKeyHandlers = (): object => NO_HANDLERS;
const NO_HANDLERS = {};

/** Does nothing in native apps, where screen readers move into a new dialog automatically. */
export function focusOption(_option: ViewInstance | null) {}
