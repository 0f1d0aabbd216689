import { color, createStyleFactory, ThemeConst } from '@/theme';
import { addAlpha } from '@/theme/color-functions';

interface ThumbnailOptions {
  thumbnailPosition?: string;
  /** The image's aspect ratio. */
  ratio?: number;
}

const GAP = 5;
const MORE_COLORS_NOTE_HEIGHT = 20;

export default createStyleFactory(({ thumbnailPosition = 'top', ratio = 1 }: ThumbnailOptions = {}) => {
  const isThumbnailAtSide = thumbnailPosition === 'left' || thumbnailPosition === 'right';
  const overlayColor = color('card.thumbnail.overlay.background') ?? '';
  return {
    card: { gap: GAP },
    // The thumbnail is rendered after the content, so that screen readers announce the product's name first.
    // Reverse the direction to show the thumbnail above or to the left of the content.
    upperBlock: isThumbnailAtSide
      ? {
          flexDirection: thumbnailPosition === 'right' ? 'row' : 'row-reverse',
          alignItems: 'flex-start',
          justifyContent: 'flex-end',
          columnGap: 20,
        }
      : { flexDirection: thumbnailPosition === 'bottom' ? 'column' : 'column-reverse', rowGap: 10 },
    lowerBlock: { gap: GAP },
    thumbnail: isThumbnailAtSide ? { flexBasis: 80, flexGrow: 0, flexShrink: 1, marginTop: 6 } : {},
    content: isThumbnailAtSide ? { flex: 1, gap: GAP } : { gap: GAP },
    // Covers the thumbnail exactly, so that the favourite button's position is relative to the thumbnail.
    overThumbnail: {
      position: 'absolute',
      pointerEvents: 'box-none',
      aspectRatio: ratio,
      ...(isThumbnailAtSide
        ? { top: 6, width: 80, [thumbnailPosition]: 0 }
        : { left: 0, right: 0, [thumbnailPosition === 'bottom' ? 'bottom' : 'top']: 0 }),
    },
    favouriteCorner: {
      position: 'absolute',
      right: 0,
      bottom: -14,
      width: 44,
      height: 44,
      pointerEvents: 'box-none',
    },
    favouriteButton: { position: 'absolute', padding: 0 },
    // Keeps a favourite button at the bottom edge from covering the note about more colours. Has no effect on
    // a button at the top edge.
    aboveMoreColors: { marginBottom: MORE_COLORS_NOTE_HEIGHT },
    image: { overflow: 'hidden' },
    moreColors: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      height: MORE_COLORS_NOTE_HEIGHT,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: addAlpha(overlayColor, '88'),
    },
    moreColorsText: { fontSize: 12, color: color('text') },
  };
});

interface ContentOptions {
  align?: 'left' | 'center' | 'right';
  size?: number;
}

export const contentStyles = createStyleFactory(({ align = 'center', size = 14 }: ContentOptions = {}) => {
  const justifyContent = ({ left: 'flex-start', right: 'flex-end' } as const)[align as 'left'] ?? 'center';
  const textStyle = {
    fontFamily: ThemeConst.fontFamilyProductSubtitle,
    fontSize: 12,
    textAlign: align,
    color: color('card.content'),
  };
  return {
    row: { flexDirection: 'row', justifyContent },
    // As tall as the price, so that the layout does not shift when the price has loaded.
    priceLoader: { height: 20 },
    labels: { justifyContent, alignItems: 'baseline' },
    title: {
      fontFamily: ThemeConst.fontFamilyProductTitle,
      fontSize: size,
      lineHeight: size * 1.285,
      fontWeight: 'bold',
      textAlign: align,
      color: color('card.title'),
    },
    text: textStyle,
    price: {
      fontSize: size * 0.857,
      lineHeight: Math.max(14, size),
      textAlign: align,
    },
  };
});
