import type { ReactNode } from 'react';
import { WithInsets } from '@/platform/window';
import { isBigButton } from './TabMenuItem';
import { useShownTabs } from './use-shown-tabs';

/** How far the big button overlaps a panel above the bar, beyond the panel's own padding. */
const COVERED = 24;

/** The tab bar covers the bottom inset, but screens must still keep clear of its big button. */
export function AboveTabBar({ children }: { children: ReactNode }) {
  const bottom = useShownTabs().some(isBigButton) ? COVERED : 0;
  return <WithInsets insets={{ bottom }}>{children}</WithInsets>;
}
