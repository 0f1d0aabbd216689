import type { KeyboardEvent } from 'react';
import { View, type ViewProps } from 'react-native';

const ways: Record<string, number> = { ArrowRight: 1, ArrowLeft: -1 };

function hear(event: KeyboardEvent<HTMLElement>) {
  const way = ways[event.key];
  const tabs = [...event.currentTarget.querySelectorAll<HTMLElement>('[role=tab]')];
  const place = tabs.indexOf(document.activeElement as HTMLElement);
  if (event.defaultPrevented || place < 0 || (!way && event.key !== ' ')) return;
  event.preventDefault();
  if (way) tabs.at((place + way) % tabs.length)?.focus();
  // The library's tabs react only to Enter.
  else tabs[place]?.click();
}

export const TabList = (props: Pick<ViewProps, 'role' | 'style' | 'children'>) => (
  <View role="tablist" {...props} {...({ onKeyDown: hear } as object)} />
);
