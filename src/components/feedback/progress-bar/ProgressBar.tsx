/*
 * Draws a fill inside a track and reports the same progress to screen readers. The value is
 * clamped before anything else uses it, so the visible width, `aria-valuenow` and `aria-valuetext`
 * agree.
 */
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
  const clampedValue = Math.min(Math.max(value, min), max);
  // The divisor is at least 1, which avoids 0 / 0 for an empty range: with `max: 0`, this is 0 / 1
  // = 0.
  const fraction = (clampedValue - min) / Math.max(max - min, 1);
  // Keeps two decimals: 0.33333 becomes 3333 / 100, so "33.33%".
  const percentage = `${Math.round(fraction * 10000) / 100}%` as const;
  return (
    <View
      {...props}
      accessible
      role="progressbar"
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={clampedValue}
      aria-valuetext={percentage}
      style={[styles().track, style]}
    >
      <View style={[styles().fill, progressBarStyle, { width: percentage }]} />
    </View>
  );
}
