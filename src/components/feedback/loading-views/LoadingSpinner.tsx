import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';
import { t } from '@/core/locale';
import { ThemeStyles } from '@/theme';
import styles from './styles';

export interface LoadingSpinnerProps {
  spinnerColor?: string;
  spinnerStyle?: StyleProp<ViewStyle>;
  spinIndicatorStyle?: StyleProp<ViewStyle>;
}

export function LoadingSpinner({
  spinnerColor = ThemeStyles.progressBar.color,
  spinnerStyle,
  spinIndicatorStyle,
}: LoadingSpinnerProps) {
  return (
    <View style={[styles().spinner, spinnerStyle]}>
      <ActivityIndicator
        size="large"
        color={spinnerColor}
        aria-label={t('ui.accessibility.loading')}
        style={[styles().indicator, spinIndicatorStyle]}
      />
    </View>
  );
}
