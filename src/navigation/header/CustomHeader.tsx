import type { ReactNode } from 'react';
import { View } from 'react-native';
import { HeaderBackButton } from '@/components/buttons/header-buttons';
import { usePageTitle } from '@/components/hooks/page-title';
import { Text } from '@/components/layout/text';
import { useIsFocused } from '@/core/navigator';
import type { Header } from '@/core/routes';
import { ScrollToTopBlocker, StatusBar } from '@/platform/system-bars';
import { useWindow } from '@/platform/window';
import { InertContainer } from '../frame/InertContainer';
import { HeaderRight } from './HeaderRight';
import styles, { needsLightStatusBar, TITLE_MARGIN } from './styles';
import { getTitleSize } from './titles';

export interface CustomHeaderProps {
  title?: string;
  /**
   * Whether the header belongs to a transparent modal. Such a modal keeps the page title of the screen below,
   * which is still visible.
   */
  isInModal?: boolean;
  /** Replaces the title. */
  headerTitle?: ReactNode;
  /** Defaults to the back button if the customer can go back. Use null to render nothing. */
  headerLeft?: ReactNode;
  /** Defaults to the side button that the theme sets for `screen`. */
  headerRight?: ReactNode;
  /** Rendered below the title and the buttons. */
  headerChildren?: ReactNode;
  screen?: Header['screen'];
  transparent?: boolean;
  onBack?: () => void;
}

export function CustomHeader({
  title,
  isInModal,
  headerTitle,
  headerLeft,
  headerRight,
  headerChildren,
  screen,
  transparent,
  onBack,
}: CustomHeaderProps) {
  const { insets, width } = useWindow();
  const isFocused = useIsFocused();
  usePageTitle(isInModal ? undefined : (title ?? ''));
  const sheet = styles({ top: insets.top, transparent });
  const backButton = onBack && (
    <HeaderBackButton onPress={onBack} theme={transparent ? 'light-content' : undefined} />
  );
  return (
    <InertContainer isInert={!isFocused}>
      <View style={sheet.box} role="banner">
        {isFocused && <StatusBar style={transparent || needsLightStatusBar() ? 'light' : 'dark'} />}
        <View style={sheet.statusBar}>
          <ScrollToTopBlocker />
        </View>
        <View style={sheet.row}>
          <View pointerEvents="box-none" style={[sheet.slot, sheet.left]}>
            {headerLeft === undefined ? backButton : headerLeft}
          </View>
          <View pointerEvents="box-none" style={[sheet.slot, sheet.middle]}>
            {headerTitle ??
              (title ? (
                <Text
                  limitsFontScale
                  role="heading"
                  aria-level={1}
                  numberOfLines={2}
                  style={[sheet.title, { fontSize: getTitleSize(title, width - 2 * TITLE_MARGIN) }]}
                >
                  {title}
                </Text>
              ) : null)}
          </View>
          <View pointerEvents="box-none" style={[sheet.slot, sheet.right]}>
            {headerRight ?? <HeaderRight screen={screen} />}
          </View>
        </View>
        {headerChildren}
      </View>
    </InertContainer>
  );
}
