import type { ViewInstance } from 'react-native';

/** Phones need no keyboard navigation, and screen readers start at the top of a layer by themselves. */
export const useOptionKeys = (): object => NO_KEYS;
const NO_KEYS = {};

export function focusOption(_option: ViewInstance | null) {}
