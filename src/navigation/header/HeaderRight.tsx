/*
 * Renders the button on the right of a header from the theme's configuration. `HeaderRight` looks
 * up the tab and its options for a screen, and `HeaderSideButton` draws it and handles a press as
 * the tab bar would. Nothing is rendered without a screen or a matching tab.
 */
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import type { Header } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { useSubscribeToOrderMethod } from '@/core/store/subscriptions';
import { badges } from '../tabs/badges';
import { getTabConfig, type TabItem } from '../tabs/items';
import { handleTabBarPress, type ScanConfig } from '../tabs/press';
import styles, { type ButtonOffset } from './side-button-styles';

interface SideButtonOptions {
  offset?: ButtonOffset;
  iconScale?: number;
  scanConfig?: ScanConfig;
}

/** Renders the right header button of a screen. The theme sets which tab the button opens. */
export function HeaderRight({ screen }: { screen?: Header['screen'] }) {
  // Re-render when the order method changes, because the theme can set a different button for each method.
  useSubscribeToOrderMethod();
  if (!screen) return null;

  const path = `screens.${screen}.header.rightButton`;
  // The theme can set an object with a `key` or the tab's key directly. For `articles`,
  // `screens.articles.header.rightButton.key` is tried first, then the same path without `.key`.
  const item = getTabConfig(
    SystemSettingService.getThemeConfig(`${path}.key`) ?? SystemSettingService.getThemeConfig(path),
  );
  const options = SystemSettingService.getThemeConfig(`${path}.options`) ?? {};
  return item ? <HeaderSideButton item={item} options={options} /> : null;
}

export function HeaderSideButton({ item, options = {} }: { item: TabItem; options?: SideButtonOptions }) {
  const navigator = useNavigator();
  const { offset, iconScale, scanConfig } = options;
  const sheet = styles({ offset });
  const Badge = item.badge && badges[item.badge];
  // Theme values aren't checked by the compiler, so a scale that isn't a number is ignored.
  // Scaling by a transform leaves the layout size of the icon unchanged.
  const scaleStyle = typeof iconScale === 'number' && { transform: [{ scale: iconScale }] };
  return (
    <PressableView
      role="button"
      aria-label={t(`ui.bottomTabBar.label.${item.id}`)}
      style={sheet.button}
      activeOpacity={0.5}
      onPress={() =>
        handleTabBarPress({ key: item.key, defaultHandler: () => navigator.navigate(item.key), scanConfig })
      }
    >
      <View>
        <Icon name={item.icon} style={[sheet.icon, scaleStyle]} />
        {Badge && <Badge style={sheet.badge} />}
      </View>
    </PressableView>
  );
}
