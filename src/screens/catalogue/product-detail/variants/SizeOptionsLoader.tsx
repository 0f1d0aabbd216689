import { Skeleton } from '@/components/feedback/skeleton';

const SKELETON_BARS = [
  { width: '30%', height: 18 },
  { y: 26, height: 40 },
] as const;

/** Renders a skeleton for a title and the field below it. */
export function SizeOptionsLoader() {
  return <Skeleton style={{ height: 70, width: '100%' }} bars={SKELETON_BARS} />;
}
