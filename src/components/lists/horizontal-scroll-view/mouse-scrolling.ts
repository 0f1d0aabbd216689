import type { RefObject } from 'react';
import type { ScrollViewInstance } from 'react-native';
import type { PagerMouseHandlers } from './types';

/** Does nothing on phones. The web version adds scrolling with the mouse wheel and by dragging. */
export function useMouseScrolling(
  _scrollViewRef: RefObject<ScrollViewInstance | null>,
  _pagerHandlers?: PagerMouseHandlers,
) {}
