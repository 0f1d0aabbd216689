import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useWindow } from '@/platform/window';
import { getViewfinderFrame } from './viewfinder-frame';

const STROKE_WIDTH = 5;

/**
 * Returns the SVG path that marks the viewfinder's corner at (x, y). `directionX` and `directionY` are 1 or
 * -1 and point into the viewfinder.
 */
function getCornerPath(x: number, y: number, directionX: number, directionY: number, armLength: number) {
  const outerY = y - (directionY * STROKE_WIDTH) / 2;
  return `M${x} ${y + directionY * armLength} V${y} Q${x} ${outerY} ${x + (directionX * STROKE_WIDTH) / 2} ${outerY} H${x + directionX * armLength}`;
}

/** Dims the camera preview outside the viewfinder, and marks the viewfinder's corners. */
export function CameraViewMask() {
  const { width, height } = useWindow();
  const { side, left, top } = getViewfinderFrame({ width, height });
  const armLength = side / 6;
  const cornerPaths = [
    getCornerPath(left, top, 1, 1, armLength),
    getCornerPath(left + side, top, -1, 1, armLength),
    getCornerPath(left, top + side, 1, -1, armLength),
    getCornerPath(left + side, top + side, -1, -1, armLength),
  ];
  return (
    <View aria-hidden pointerEvents="none" style={StyleSheet.absoluteFill}>
      <Svg width={width} height={height}>
        <Path
          d={`M0 0 H${width} V${height} H0 Z M${left} ${top} h${side} v${side} h${-side} Z`}
          fill="rgba(0,0,0,0.5)"
          fillRule="evenodd"
        />
        <Path d={cornerPaths.join(' ')} fill="none" stroke="#ffffff" strokeWidth={STROKE_WIDTH} />
      </Svg>
    </View>
  );
}
