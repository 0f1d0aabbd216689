import { Skeleton, type SkeletonBar } from '@/components/feedback/skeleton';
import { MenuFrame } from './MenuFrame';
import styles from './styles';

/**
 * The left edge and width of each skeleton bar in per cent. The last bar extends beyond the edge of the
 * screen.
 */
const BAR_POSITIONS: [x: number, width: number][] = [
  [2, 18],
  [24, 22],
  [50, 16],
  [70, 14],
  [88, 24],
];

const SKELETON_BARS = BAR_POSITIONS.map(
  ([x, width]): SkeletonBar => ({ x: `${x}%`, y: 6, width: `${width}%`, height: 22 }),
);

export const ProductsCategoryMenuLoader = () => (
  <MenuFrame>
    <Skeleton style={styles().loader} bars={SKELETON_BARS} />
  </MenuFrame>
);
