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
  /** The placeholder shapes; by default one bar fills the box. */
  bars?: readonly SkeletonBar[];
}

const WHOLE: SkeletonBar[] = [{}];

/** Shimmering grey placeholders for content that is still loading. */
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
