import { type StyleProp, View, type ViewStyle } from 'react-native';
import styles from './styles';

export interface ProgressBarProps {
  'aria-label'?: string;
  value?: number;
  min?: number;
  max?: number;
  style?: StyleProp<ViewStyle>;
  progressBarStyle?: StyleProp<ViewStyle>;
}

export function ProgressBar({
  value = 0,
  min = 0,
  max = 100,
  style,
  progressBarStyle,
  ...props
}: ProgressBarProps) {
  const clamped = Math.min(Math.max(value, min), max);
  const share = (clamped - min) / Math.max(max - min, 1);
  const width = `${Math.round(share * 10000) / 100}%` as const;
  return (
    <View
      {...props}
      accessible
      role="progressbar"
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={clamped}
      aria-valuetext={width}
      style={[styles().track, style]}
    >
      <View style={[styles().fill, progressBarStyle, { width }]} />
    </View>
  );
}
