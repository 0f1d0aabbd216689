/*
 * Stacks a spinner, a message and the caller's children in a centred area that grows to fill its
 * parent. The default spinner colour contrasts with the theme's background, not with
 * `backgroundColor`, so a caller that changes the latter may need to pass `spinnerColor` too.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { MessageView } from '@/components/feedback/message-view';
import { color, getContrastColor } from '@/theme';
import { FadingSpinner } from './FadingSpinner';
import styles from './styles';

export interface LoadingViewProps {
  message?: string;
  /**
   * Hides only the spinner. The message and the children still show.
   */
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
      {!hideProgress && <FadingSpinner color={spinnerColor} />}
      <MessageView message={message} />
      {children}
    </View>
  );
}
