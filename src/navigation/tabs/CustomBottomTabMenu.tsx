import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { memo } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { cartItemsCount, unreadCount } from '@/components/hooks/state-connectors';
import { useToast } from '@/components/overlays/toast-kit';
import { t } from '@/core/locale';
import { useAppSelector } from '@/core/store';
import { useWindow } from '@/platform/window';
import type { TabItem } from './items';
import { handleTabBarPress, toTab } from './press';
import { TabList } from './TabList';
import { isBigButton, showsLabels, TabMenuItem } from './TabMenuItem';
import styles from './tab-bar-styles';
import { useShownTabs } from './use-shown-tabs';

interface TabMenuProps extends Pick<BottomTabBarProps, 'navigation'> {
  /** The name of the tab in front. */
  front: string;
}

/** Shows the configured tabs; when the open tab is not among them, none is selected. */
export const CustomBottomTabMenu = memo(function CustomBottomTabMenu({ front, navigation }: TabMenuProps) {
  const { bottom } = useWindow().insets;
  const tabs = useShownTabs();
  const sheet = styles({ bottom });
  const toast = useToast();
  // Screen readers get the count that the badge dot stands for.
  const counts = {
    CartBadge: useAppSelector(cartItemsCount),
    NotificationsBadge: useAppSelector(unreadCount),
  };

  function press({ key }: TabItem) {
    // On the next screen it would take the first touch.
    toast.close();
    const open = () => {
      const target = navigation.getState().routes.find(({ name }) => name === key)!.key;
      // The tab's stack listens for this, and pops to the top when its tab is pressed again.
      const event = navigation.emit({ type: 'tabPress', target, canPreventDefault: true });
      if (key !== front && !event.defaultPrevented) toTab(key);
    };
    handleTabBarPress({ key, defaultHandler: open });
  }

  return (
    <TabList style={sheet.bar}>
      {tabs.map((item) => {
        const isWide = isBigButton(item) && tabs.length > 4;
        const isInFront = item.key === front;
        const count = item.badge && counts[item.badge];
        const label = t(`ui.bottomTabBar.label.${item.id}`);
        return (
          <PressableView
            key={item.key}
            role="tab"
            aria-label={count ? `${label}, ${count}` : label}
            aria-selected={isInFront}
            onPress={() => press(item)}
            onLongPress={() => press(item)}
            // A touch area below the window's edge would let a browser scroll the whole application.
            hitSlop={isWide ? { left: 15, right: 15, bottom: Math.min(5, bottom) } : 0}
            // The big button reaches over the tab bar. Without this a press there is dropped as soon as it moves at all.
            pressRetentionOffset={isBigButton(item) ? { top: 40 } : undefined}
            style={[sheet.tab, isWide && sheet.wideTab]}
          >
            <View>
              <TabMenuItem
                item={item}
                focused={isInFront}
                showLabel={showsLabels()}
                isBig={isBigButton(item)}
              />
            </View>
          </PressableView>
        );
      })}
    </TabList>
  );
});
