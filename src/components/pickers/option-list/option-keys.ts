import type { View } from 'react-native';

/** Phones have no keys to move between options; a screen reader starts at the top of a layer by itself. */
export const useOptionKeys = (): object => NO_KEYS;
const NO_KEYS = {};

export function focusOption(_option: View | null) {}
