import type { RefObject } from 'react';
import type { ViewInstance } from 'react-native';

/** A phone has no focus to return. */
export function returnFocus(_field: RefObject<ViewInstance | null>) {}
