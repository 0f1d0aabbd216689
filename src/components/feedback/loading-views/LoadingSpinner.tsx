/*
 * Centres a large activity indicator in a container that grows to fill its parent. `spinnerStyle`
 * applies to the container and `spinIndicatorStyle` to the indicator. Both come after the default
 * styles and so override them.
 */
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';
import { t } from '@/core/locale';
import { color, getContrastColor, ThemeStyles } from '@/theme';
import styles from './styles';

export interface LoadingSpinnerProps {
  spinnerColor?: string;
  spinnerStyle?: StyleProp<ViewStyle>;
  spinIndicatorStyle?: StyleProp<ViewStyle>;
}

/**
 * Picks white if that is the contrast colour of the background, and otherwise the progress bar's
 * colour. As a parameter default, it runs again on each render without a `spinnerColor`.
 */
const getDefaultSpinnerColor = () =>
  getContrastColor(color('background')) === 'white' ? 'white' : ThemeStyles.progressBar.color;

export function LoadingSpinner({
  spinnerColor = getDefaultSpinnerColor(),
  spinnerStyle,
  spinIndicatorStyle,
}: LoadingSpinnerProps) {
  return (
    <View style={[styles().spinner, spinnerStyle]}>
      <ActivityIndicator
        size="large"
        color={spinnerColor}
        accessibilityLabel={t('ui.accessibility.loading')}
        style={[styles().indicator, spinIndicatorStyle]}
      />
    </View>
  );
}
