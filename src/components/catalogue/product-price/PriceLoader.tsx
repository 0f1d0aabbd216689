/*
 * Reserves a fixed box for a price that is still loading.
 */
import { Skeleton } from '@/components/feedback/skeleton';

/**
 * The bar spans 6 to 6 + 18 = 24, the bottom of the box.
 */
const SKELETON_BARS = [{ y: 6, height: 18 }];

export function PriceLoader() {
  return <Skeleton style={{ width: 100, height: 24 }} bars={SKELETON_BARS} />;
}
