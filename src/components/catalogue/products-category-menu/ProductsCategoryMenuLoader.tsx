import { View } from 'react-native';
import { Skeleton, type SkeletonBar } from '@/components/feedback/skeleton';
import styles from './styles';

/** Where each bar begins and how wide it is, in per cent; the last one runs past the edge. */
const PLACES: [x: number, width: number][] = [
  [2, 18],
  [24, 22],
  [50, 16],
  [70, 14],
  [88, 24],
];

const BARS = PLACES.map(([x, width]): SkeletonBar => ({ x: `${x}%`, y: 6, width: `${width}%`, height: 22 }));

export const ProductsCategoryMenuLoader = () => (
  <View style={styles().container}>
    <Skeleton style={styles().loader} bars={BARS} />
  </View>
);
