import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { PortalHost } from '@/components/overlays/portal-view';
import { InsetsProvider } from '@/platform/window';
import { isBigButton } from './TabMenuItem';
import { useShownTabs } from './use-shown-tabs';

/** How far the big button overlaps a panel above the bar, beyond the panel's own padding. */
const COVERED = 24;

/**
 * The tab bar covers the bottom inset, but screens must still keep clear of its big button. Toasts cover the screen and
 * leave the bar free, so that "Cart" can be pressed while one says that a product was added.
 */
export function AboveTabBar({ children }: { children: ReactNode }) {
  const bottom = useShownTabs().some(isBigButton) ? COVERED : 0;
  const isInFront = useIsFocused();
  return (
    <InsetsProvider insets={{ bottom }}>
      {/* Before the children, since the latest host renders the toasts, and that has to be the one of an open sheet. */}
      {isInFront && <PortalHost name="appToast" />}
      {children}
    </InsetsProvider>
  );
}
