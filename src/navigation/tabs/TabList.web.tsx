/*
 * Adds keyboard control to the row of tabs in browsers, handling key events that bubble up from
 * the tabs.
 */
import type { KeyboardEvent } from 'react';
import { View, type ViewProps } from 'react-native';

const arrowOffsets: Record<string, number> = { ArrowRight: 1, ArrowLeft: -1 };

function handleKeyDown(event: KeyboardEvent<HTMLElement>) {
  const offset = arrowOffsets[event.key];
  const tabs = [...event.currentTarget.querySelectorAll<HTMLElement>('[role=tab]')];
  const focusedIndex = tabs.indexOf(document.activeElement as HTMLElement);
  if (event.defaultPrevented || focusedIndex < 0 || (!offset && event.key !== ' ')) return;
  event.preventDefault();
  // Wraps around at both ends. With four tabs, right from index 3 gives 4 % 4 = 0, and left from
  // index 0 gives -1, which `at` reads as the last tab.
  if (offset) tabs.at((focusedIndex + offset) % tabs.length)?.focus();
  // Handle the space key here, because the library's tabs respond only to Enter.
  else tabs[focusedIndex]?.click();
}

export const TabList = (props: Pick<ViewProps, 'role' | 'style' | 'children'>) => (
  <View role="tablist" {...props} {...({ onKeyDown: handleKeyDown } as object)} />
);
