import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';
import type { PageMoves } from './types';

/** Phones have no mouse. */
export function useMouseScrolling(_scroller: RefObject<ScrollView | null>, _pages?: PageMoves) {}
