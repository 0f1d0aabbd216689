import type { RefObject } from 'react';
import type { ScrollViewInstance } from 'react-native';
import type { PageMoves } from './types';

/** Phones have no mouse. */
export function useMouseScrolling(_scroller: RefObject<ScrollViewInstance | null>, _pages?: PageMoves) {}
