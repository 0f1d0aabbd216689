import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { Shimmer } from './Shimmer';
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
  /** The position and size of each grey bar. By default, one bar fills the whole area. */
  bars?: readonly SkeletonBar[];
}

const DEFAULT_BARS: SkeletonBar[] = [{}];

/** Shows shimmering grey placeholders while content is loading. */
export function Skeleton({ style, bars = DEFAULT_BARS }: SkeletonProps) {
  return (
    <View style={[styles().box, style]} aria-hidden>
      {bars.map(({ x = 0, y = 0, width = '100%', height = '100%', radius = 5 }) => (
        <View
          key={`${x} ${y}`}
          style={[styles().bar, { left: x, top: y, width, height, borderRadius: radius }]}
        />
      ))}
      <Shimmer />
    </View>
  );
}
