import type { ReactNode } from 'react';
import { WithInsets } from '@/platform/window';
import { isBigButton } from './TabMenuItem';
import { useShownTabs } from './use-shown-tabs';

/** How far the big button reaches into a panel that stands on the bar, below the edge that panels keep free. */
const COVERED = 24;

/** The bar keeps the screens clear of the lower edge of the window, but not of its own big button. */
export function AboveTabBar({ children }: { children: ReactNode }) {
  const bottom = useShownTabs().some(isBigButton) ? COVERED : 0;
  return <WithInsets insets={{ bottom }}>{children}</WithInsets>;
}
