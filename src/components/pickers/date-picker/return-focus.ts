import type { RefObject } from 'react';
import type { View } from 'react-native';

/** A phone has no focus to return. */
export function returnFocus(_field: RefObject<View | null>) {}
