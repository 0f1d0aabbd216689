import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useAppSelector } from '@/core/store';
import { LoadingSpinner } from './LoadingSpinner';
import styles from './styles';

export interface LoadingOverlayProps {
  loading?: boolean;
  overlayStyle?: StyleProp<ViewStyle>;
  spinnerStyle?: StyleProp<ViewStyle>;
}

const takeTouch = () => true;

/** Covers the window and takes its touches while `loading` is set or the store says that the screen is busy. */
export function LoadingOverlay({ loading, overlayStyle, spinnerStyle }: LoadingOverlayProps) {
  const showLoading = useAppSelector((state) => state.screen.showLoading);
  if (!loading && !showLoading) return <View />;
  return (
    <View style={styles().overlay} onStartShouldSetResponder={takeTouch}>
      <View style={[styles().dim, overlayStyle]} />
      <LoadingSpinner spinnerStyle={spinnerStyle} />
    </View>
  );
}
