import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { Sheen } from './Sheen';
import styles from './styles';

export interface SkeletonBar {
  x?: DimensionValue;
  y?: number;
  width?: DimensionValue;
  height?: DimensionValue;
  radius?: number;
}

export interface SkeletonProps {
  style?: StyleProp<ViewStyle>;
  /** The shapes of what is to come; one alone fills the box. */
  bars?: readonly SkeletonBar[];
}

const WHOLE: SkeletonBar[] = [{}];

/** Grey shapes under a passing light, in place of contents that are still loading. */
export function Skeleton({ style, bars = WHOLE }: SkeletonProps) {
  return (
    <View style={[styles().box, style]} aria-hidden>
      {bars.map(({ x = 0, y = 0, width = '100%', height = '100%', radius = 5 }) => (
        <View
          key={`${x} ${y}`}
          style={[styles().bar, { left: x, top: y, width, height, borderRadius: radius }]}
        />
      ))}
      <Sheen />
    </View>
  );
}
