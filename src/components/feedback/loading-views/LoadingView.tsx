import type { ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { MessageView } from '@/components/feedback/message-view';
import { MovingView } from '@/components/layout/moving-view';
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

/** Shows a spinner, unless loading takes only a moment. */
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
        <MovingView initialPose={{ opacity: 0 }} pose={{ opacity: 1 }} delay={200} duration={500}>
          <ActivityIndicator
            size="large"
            color={spinnerColor}
            accessibilityLabel={t('ui.accessibility.loading')}
            style={styles().indicator}
          />
        </MovingView>
      )}
      <MessageView message={message} />
      {children}
    </View>
  );
}
