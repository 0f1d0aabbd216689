import type { KeyboardEvent } from 'react';
import { View, type ViewProps } from 'react-native';

const ways: Record<string, number> = { ArrowRight: 1, ArrowLeft: -1 };

function move(event: KeyboardEvent<HTMLElement>) {
  const way = ways[event.key];
  const tabs = [...event.currentTarget.querySelectorAll<HTMLElement>('[role=tab]')];
  const place = tabs.indexOf(document.activeElement as HTMLElement);
  if (!way || place < 0) return;
  event.preventDefault();
  tabs.at((place + way) % tabs.length)?.focus();
}

export const TabList = (props: Pick<ViewProps, 'role' | 'style' | 'children'>) => (
  <View role="tablist" {...props} {...{ onKeyDown: move }} />
);
