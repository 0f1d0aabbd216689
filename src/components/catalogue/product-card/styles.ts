import { color, createStyleFactory, ThemeConst } from '@/theme';
import { withAlpha } from '@/theme/color-functions';

interface Thumbnail {
  thumbnailPosition?: string;
  /** The image's aspect ratio. */
  ratio?: number;
}

const GAP = 5;
const MORE_COLORS_HEIGHT = 20;

export default createStyleFactory(({ thumbnailPosition = 'top', ratio = 1 }: Thumbnail = {}) => {
  const atSide = thumbnailPosition === 'left' || thumbnailPosition === 'right';
  const overlay = color('card.thumbnail.overlay.background') ?? '';
  return {
    card: { gap: GAP },
    // The picture comes last, since screen readers say the product's name before the text on it.
    upper: atSide
      ? {
          flexDirection: thumbnailPosition === 'right' ? 'row' : 'row-reverse',
          alignItems: 'flex-start',
          justifyContent: 'flex-end',
          columnGap: 20,
        }
      : { flexDirection: thumbnailPosition === 'bottom' ? 'column' : 'column-reverse', rowGap: 10 },
    lower: { gap: GAP },
    thumbnail: atSide ? { flexBasis: 80, flexGrow: 0, flexShrink: 1, marginTop: 6 } : {},
    content: atSide ? { flex: 1, gap: GAP } : { gap: GAP },
    // An overlay with the thumbnail's position and size.
    overThumbnail: {
      position: 'absolute',
      pointerEvents: 'box-none',
      aspectRatio: ratio,
      ...(atSide
        ? { top: 6, width: 80, [thumbnailPosition]: 0 }
        : { left: 0, right: 0, [thumbnailPosition === 'bottom' ? 'bottom' : 'top']: 0 }),
    },
    corner: { position: 'absolute', right: 0, bottom: -14, width: 44, height: 44, pointerEvents: 'box-none' },
    favourite: { position: 'absolute', padding: 0 },
    // Only moves a heart that is placed at the bottom, where it would cover the strip's text.
    aboveMoreColors: { marginBottom: MORE_COLORS_HEIGHT },
    picture: { overflow: 'hidden' },
    moreColors: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      height: MORE_COLORS_HEIGHT,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: withAlpha(overlay, '88'),
    },
    moreColorsText: { fontSize: 12, color: color('text') },
  };
});

interface Content {
  align?: 'left' | 'center' | 'right';
  size?: number;
}

export const contentStyles = createStyleFactory(({ align = 'center', size = 14 }: Content = {}) => {
  const justifyContent = ({ left: 'flex-start', right: 'flex-end' } as const)[align as 'left'] ?? 'center';
  const text = {
    fontFamily: ThemeConst.fontFamilyProductSubtitle,
    fontSize: 12,
    textAlign: align,
    color: color('card.content'),
  };
  return {
    row: { flexDirection: 'row', justifyContent },
    // As high as the price, so that nothing moves when it loads.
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
    text,
    price: {
      fontSize: size * 0.857,
      lineHeight: Math.max(14, size),
      textAlign: align,
    },
  };
});
