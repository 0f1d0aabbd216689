import type { ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { MessageView } from '@/components/feedback/message-view';
import { t } from '@/core/locale';
import { color, getContrastColor } from '@/theme';
import styles from './styles';

export interface LoadingViewProps {
  message?: string;
  hideProgress?: boolean;
  spinnerColor?: string;
  backgroundColor?: string;
  children?: ReactNode;
}

export function LoadingView({
  message,
  hideProgress = false,
  backgroundColor,
  spinnerColor = getContrastColor(color('background')),
  children,
}: LoadingViewProps) {
  return (
    <View style={[styles().spinner, { backgroundColor }]}>
      {!hideProgress && (
        <ActivityIndicator
          size="large"
          color={spinnerColor}
          accessibilityLabel={t('ui.accessibility.loading')}
          style={styles().indicator}
        />
      )}
      <MessageView message={message} />
      {children}
    </View>
  );
}
