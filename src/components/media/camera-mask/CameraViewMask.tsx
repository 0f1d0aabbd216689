import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useWindow } from '@/platform/window';
import { getFinderFrame } from './finder';

const STROKE = 5;

/** The mark at the corner (x, y); `across` and `down` are 1 or -1 and point into the finder. */
function cornerMark(x: number, y: number, across: number, down: number, arm: number) {
  const outside = y - (down * STROKE) / 2;
  return `M${x} ${y + down * arm} V${y} Q${x} ${outside} ${x + (across * STROKE) / 2} ${outside} H${x + across * arm}`;
}

/** Dims the camera's picture around the finder and marks the finder's corners. */
export function CameraViewMask() {
  const { width, height } = useWindow();
  const { side, left, top } = getFinderFrame({ width, height });
  const arm = side / 6;
  const marks = [
    cornerMark(left, top, 1, 1, arm),
    cornerMark(left + side, top, -1, 1, arm),
    cornerMark(left, top + side, 1, -1, arm),
    cornerMark(left + side, top + side, -1, -1, arm),
  ];
  return (
    <View aria-hidden pointerEvents="none" style={StyleSheet.absoluteFill}>
      <Svg width={width} height={height}>
        <Path
          d={`M0 0 H${width} V${height} H0 Z M${left} ${top} h${side} v${side} h${-side} Z`}
          fill="rgba(0,0,0,0.5)"
          fillRule="evenodd"
        />
        <Path d={marks.join(' ')} fill="none" stroke="#ffffff" strokeWidth={STROKE} />
      </Svg>
    </View>
  );
}
