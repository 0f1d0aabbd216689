import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { PortalHost } from '@/components/overlays/portal-view';
import { InsetsProvider } from '@/platform/window';
import { isBigButton } from './TabMenuItem';
import { useVisibleTabs } from './use-visible-tabs';

/** How far the tab bar's big button extends over the screen's content, minus the content's padding. */
const BIG_BUTTON_OVERLAP = 24;

/**
 * Renders a screen above the tab bar. The tab bar covers the bottom inset, so the screen needs space only for
 * the big button. Toasts stay above the tab bar, so that customers can open the cart while a toast is
 * visible.
 */
export function AboveTabBar({ children }: { children: ReactNode }) {
  const bottom = useVisibleTabs().some(isBigButton) ? BIG_BUTTON_OVERLAP : 0;
  const isFocused = useIsFocused();
  return (
    <InsetsProvider insets={{ bottom }}>
      {/* Keep this host before the children. Toasts use the host that was mounted last, which must be the modal's host while a modal is open. */}
      {isFocused && <PortalHost name="appToast" />}
      {children}
    </InsetsProvider>
  );
}
