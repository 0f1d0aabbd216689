import { createStyleFactory } from '@/theme';

interface StyleOptions {
  isThumbnailBesideText?: boolean;
  imageAspectRatio?: number;
}

export default createStyleFactory(({ isThumbnailBesideText, imageAspectRatio = 1 }: StyleOptions = {}) => ({
  list: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  card: { flexDirection: isThumbnailBesideText ? 'row' : 'column', justifyContent: 'space-between' },
  thumbnail: isThumbnailBesideText ? { width: '20%', paddingTop: 5 } : {},
  image: { width: '100%', aspectRatio: imageAspectRatio },
  text: { width: isThumbnailBesideText ? '75%' : '100%', height: 120 },
}));

/** Styles for a product grid with 16-point margins on the left and right. */
export const productGridStyles = createStyleFactory((columns: number) => ({
  list: { paddingHorizontal: 16 - 16 / columns },
  cell: { paddingHorizontal: 16 / columns, paddingBottom: 16 },
  /**
   * The column width. Don't apply this style in multi-column list components, which set the width themselves.
   */
  column: { width: `${100 / columns}%` },
}));
