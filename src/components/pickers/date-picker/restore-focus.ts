import type { RefObject } from 'react';
import type { ViewInstance } from 'react-native';

/** Does nothing in native apps, where closing the date picker does not move the focus. */
export function restoreFocus(_field: RefObject<ViewInstance | null>) {}
