import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { memo } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { selectCartItemsCount, selectUnreadCount } from '@/components/hooks/state-connectors';
import { useToast } from '@/components/overlays/toast-kit';
import { t } from '@/core/locale';
import { useAppSelector } from '@/core/store';
import { useWindow } from '@/platform/window';
import type { TabItem } from './items';
import { handleTabBarPress, navigateToTab } from './press';
import { TabList } from './TabList';
import { isBigButton, shouldShowLabels, TabMenuItem } from './TabMenuItem';
import styles from './tab-bar-styles';
import { useVisibleTabs } from './use-visible-tabs';

interface TabMenuProps extends Pick<BottomTabBarProps, 'navigation'> {
  focusedTab: string;
}

/** Renders the configured tabs. If the focused tab is not among them, no tab is selected. */
export const CustomBottomTabMenu = memo(function CustomBottomTabMenu({
  focusedTab,
  navigation,
}: TabMenuProps) {
  const { bottom } = useWindow().insets;
  const tabs = useVisibleTabs();
  const sheet = styles({ bottom });
  const toast = useToast();
  // Add the counts to the labels for screen readers, because the badges show only a dot.
  const badgeCounts = {
    CartBadge: useAppSelector(selectCartItemsCount),
    NotificationsBadge: useAppSelector(selectUnreadCount),
  };

  function handlePress({ key }: TabItem) {
    // Close the toast, which would otherwise block the first touch on the next screen.
    toast.close();
    const openTab = () => {
      const targetKey = navigation.getState().routes.find(({ name }) => name === key)!.key;
      // The tab's stack listens for this event, and pops to the top when its tab is pressed again.
      const event = navigation.emit({ type: 'tabPress', target: targetKey, canPreventDefault: true });
      if (key !== focusedTab && !event.defaultPrevented) navigateToTab(key);
    };
    handleTabBarPress({ key, defaultHandler: openTab });
  }

  return (
    <TabList style={sheet.bar}>
      {tabs.map((item) => {
        const isWide = isBigButton(item) && tabs.length > 4;
        const isSelected = item.key === focusedTab;
        const count = item.badge && badgeCounts[item.badge];
        const label = t(`ui.bottomTabBar.label.${item.id}`);
        return (
          <PressableView
            key={item.key}
            role="tab"
            aria-label={count ? `${label}, ${count}` : label}
            aria-selected={isSelected}
            onPress={() => handlePress(item)}
            onLongPress={() => handlePress(item)}
            // Keep the touch area inside the window. Otherwise, browsers would let the whole app scroll.
            hitSlop={isWide ? { left: 15, right: 15, bottom: Math.min(5, bottom) } : 0}
            // Extend the press area above the tab bar, because the big button is taller than the bar.
            // Otherwise, a press there would be cancelled as soon as the finger moves.
            pressRetentionOffset={isBigButton(item) ? { top: 40 } : undefined}
            style={[sheet.tab, isWide && sheet.wideTab]}
          >
            <View>
              <TabMenuItem
                item={item}
                focused={isSelected}
                showLabel={shouldShowLabels()}
                isBig={isBigButton(item)}
              />
            </View>
          </PressableView>
        );
      })}
    </TabList>
  );
});
