/*
 * Layers a spinner over a half-transparent backdrop. The backdrop is a sibling of the spinner and
 * not its parent, so its opacity doesn't fade the spinner. Either source of the loading state is
 * enough to show the overlay, so both must be falsy to hide it.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useAppSelector } from '@/core/store';
import { LoadingSpinner } from './LoadingSpinner';
import styles from './styles';

export interface LoadingOverlayProps {
  loading?: boolean;
  overlayStyle?: StyleProp<ViewStyle>;
  spinnerStyle?: StyleProp<ViewStyle>;
}

/**
 * Returning true makes the overlay claim a touch that starts on it.
 */
const blockTouches = () => true;

/** Covers the window and blocks touches while `loading` or the Redux store's `showLoading` is true. */
export function LoadingOverlay({ loading, overlayStyle, spinnerStyle }: LoadingOverlayProps) {
  const showLoading = useAppSelector((state) => state.screen.showLoading);
  if (!loading && !showLoading) return <View />;
  return (
    <View style={styles().overlay} onStartShouldSetResponder={blockTouches}>
      <View style={[styles().backdrop, overlayStyle]} />
      <LoadingSpinner spinnerStyle={spinnerStyle} />
    </View>
  );
}
