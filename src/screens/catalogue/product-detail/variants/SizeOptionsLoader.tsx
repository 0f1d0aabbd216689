import { Skeleton } from '@/components/feedback/skeleton';

const BARS = [
  { width: '30%', height: 18 },
  { y: 26, height: 40 },
] as const;

/** The skeleton of a title and its field. */
export function SizeOptionsLoader() {
  return <Skeleton style={{ height: 70, width: '100%' }} bars={BARS} />;
}
