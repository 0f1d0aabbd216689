/*
 * Draws placeholders in place of the add-on list. Each section gets one header and three items,
 * whatever its real number of options, and the default of 0 sections renders nothing.
 */
import { View } from 'react-native';
import { Skeleton } from '@/components/feedback/skeleton';
import styles from './styles';

const HEADER_SKELETON_BARS = [{ radius: 0 }] as const;
/**
 * Bars with the same y stand side by side, which gives two short columns under the first bar. A
 * radius of 11 turns the 22 by 22 bar into a circle.
 */
const ITEM_SKELETON_BARS = [
  { x: 16, y: 14, width: '55%', height: 14 },
  { x: 16, y: 36, width: 40, height: 8 },
  { x: 68, y: 36, width: 40, height: 8 },
  { x: 16, y: 48, width: 40, height: 10 },
  { x: 68, y: 48, width: 40, height: 10 },
  { x: '89%', y: 24, width: 22, height: 22, radius: 11 },
  { y: 69, height: 1, radius: 0 },
] as const;

const HeaderLoader = () => <Skeleton style={styles().headerLoader} bars={HEADER_SKELETON_BARS} />;
const ItemLoader = () => <Skeleton style={styles().itemLoader} bars={ITEM_SKELETON_BARS} />;

/** Renders skeletons while the add-on sections are loading. */
export function ProductAddonsLoader({ sections = 0 }: { sections?: number }) {
  return Array.from({ length: sections }, (_, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the skeletons are identical
    <View key={index}>
      <HeaderLoader />
      <ItemLoader />
      <ItemLoader />
      <ItemLoader />
    </View>
  ));
}
