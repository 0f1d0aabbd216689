import type { ReactNode } from 'react';
import { View } from 'react-native';
import { HeaderBackButton } from '@/components/buttons/header-buttons';
import { usePageTitle } from '@/components/hooks/page-title';
import { Text } from '@/components/layout/text';
import { useIsFocused } from '@/core/navigator';
import type { Header } from '@/core/routes';
import { ScrollStop, StatusBar } from '@/platform/system-bars';
import { useWindow } from '@/platform/window';
import { InertContainer } from '../frame/InertContainer';
import { HeaderRight } from './HeaderRight';
import styles, { needsLightStatusBar, TITLE_MARGIN } from './styles';
import { titleSize } from './titles';

export interface CustomHeaderProps {
  title?: string;
  /** The page beneath the sheet stays in sight and keeps its name. */
  ofSheet?: boolean;
  /** Takes the place of the title. */
  headerTitle?: ReactNode;
  /** Absent: the back button, when there is something to go back to. Null: nothing. */
  headerLeft?: ReactNode;
  /** Absent or null: the side button that the theme sets for `screen`. */
  headerRight?: ReactNode;
  /** Below the row. */
  headerChildren?: ReactNode;
  screen?: Header['screen'];
  transparent?: boolean;
  onBack?: () => void;
}

/** The application's header. */
export function CustomHeader({
  title,
  ofSheet,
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
  usePageTitle(ofSheet ? undefined : (title ?? ''));
  const sheet = styles({ top: insets.top, transparent });
  const back = onBack && (
    <HeaderBackButton onPress={onBack} theme={transparent ? 'light-content' : undefined} />
  );
  return (
    <InertContainer isInert={!isFocused}>
      <View style={sheet.box} role="banner">
        {isFocused && <StatusBar style={transparent || needsLightStatusBar() ? 'light' : 'dark'} />}
        <View style={sheet.statusBar}>
          <ScrollStop />
        </View>
        <View style={sheet.row}>
          <View pointerEvents="box-none" style={[sheet.slot, sheet.left]}>
            {headerLeft === undefined ? back : headerLeft}
          </View>
          <View pointerEvents="box-none" style={[sheet.slot, sheet.middle]}>
            {headerTitle ??
              (title ? (
                <Text
                  limitsFontScale
                  role="heading"
                  aria-level={1}
                  numberOfLines={2}
                  style={[sheet.title, { fontSize: titleSize(title, width - 2 * TITLE_MARGIN) }]}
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
