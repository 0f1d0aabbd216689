/*
 * Draws the content of one tab, and reads from the theme settings which tab is the big button and
 * whether labels are shown. The caller passes both answers in as props, so the component itself
 * only chooses icons and styles.
 */
import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { __CONF__ } from '@/core/config';
import { t } from '@/core/locale';
import { SystemSettingService } from '@/core/settings';
import { badges } from './badges';
import type { TabItem } from './items';
import styles from './tab-menu-item-styles';

export const isBigButton = ({ id }: TabItem) =>
  SystemSettingService.getThemeConfig('ui.bottomTabBar.bigButtonItem') === id;

/**
 * The strict comparison hides the labels for any value other than the boolean `true`, including
 * the string `'true'`.
 */
export const shouldShowLabels = () =>
  SystemSettingService.getThemeConfig('ui.bottomTabBar.showLabel', __CONF__.MAIN_MENU_SHOW_LABEL) === true;

interface TabMenuItemProps {
  item: TabItem;
  focused: boolean;
  showLabel: boolean;
  isBig: boolean;
}

/**
 * A big item is drawn twice: the regular icon and label stay in the tree with the `invisible`
 * style, and a second icon and badge are added in `bigButton`.
 */
export function TabMenuItem({ item, focused, showLabel, isBig }: TabMenuItemProps) {
  const sheet = styles({ showLabel, isBigButton: isBig, focused });
  const Badge = item.badge && badges[item.badge];
  const iconProps = { name: focused ? item.iconFocused : item.icon, fallbackName: item.icon };
  return (
    <View style={sheet.item}>
      <View style={[sheet.iconBox, isBig && sheet.invisible]}>
        <Icon {...iconProps} style={sheet.icon} />
        {Badge && <Badge style={sheet.badge} />}
      </View>
      {showLabel && (
        <Text limitsFontScale numberOfLines={1} style={[sheet.label, isBig && sheet.invisible]}>
          {t(`ui.bottomTabBar.label.${item.id}`)}
        </Text>
      )}
      {isBig && (
        <View style={sheet.bigButton}>
          <Icon {...iconProps} style={sheet.bigIcon} />
          {Badge && <Badge style={sheet.bigBadge} />}
        </View>
      )}
    </View>
  );
}
