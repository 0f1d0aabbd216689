import { createStyleFactory } from '@/theme';

interface StyleOptions {
  isThumbnailAtSide?: boolean;
  /** The image's aspect ratio. */
  ratio?: number;
}

export default createStyleFactory(({ isThumbnailAtSide, ratio = 1 }: StyleOptions = {}) => ({
  list: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  card: { flexDirection: isThumbnailAtSide ? 'row' : 'column', justifyContent: 'space-between' },
  thumbnail: isThumbnailAtSide ? { width: '20%', paddingTop: 5 } : {},
  image: { width: '100%', aspectRatio: ratio },
  text: { width: isThumbnailAtSide ? '75%' : '100%', height: 120 },
}));

/** Styles for a grid of products, with a margin of 16 points on both sides. */
export const productGridStyles = createStyleFactory((columns: number) => ({
  list: { paddingHorizontal: 16 - 16 / columns },
  cell: { paddingHorizontal: 16 / columns, paddingBottom: 16 },
  /** For containers that do not set the width of their columns themselves. */
  column: { width: `${100 / columns}%` },
}));
