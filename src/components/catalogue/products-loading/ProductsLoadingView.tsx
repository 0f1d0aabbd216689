/*
 * Draws placeholder cards in a wrapping grid while products load. The props decide the number of
 * cards, the alignment of the text bars and the side of the thumbnail, while the theme setting
 * `ratioPlp` decides the image shape. The thumbnail element and the text bars are built once per
 * render and reused in every card.
 */
import { View } from 'react-native';
import type { CardOptions } from '@/components/catalogue/product-card/types';
import { Skeleton } from '@/components/feedback/skeleton';
import { parseAspectRatio } from '@/components/media/image-views';
import { t } from '@/core/locale';
import { SystemSettingService } from '@/core/settings';
import styles, { productGridStyles } from './styles';

export interface ProductsLoadingViewProps
  extends Pick<CardOptions, 'contentTextAlign' | 'thumbnailPosition' | 'thumbnailNoImageApproach'> {
  numberOfColumns?: number;
  /** The number of cards. Defaults to three rows of cards. */
  totalItemCount?: number;
}

/** Widths of a card's text bars, in percent. */
const BAR_WIDTHS = [50, 95, 60, 35];

/**
 * The bars start 28 apart and are 22 high, so the last one ends at 6 + 84 + 22 = 112, within the
 * text area's height of 120.
 */
function createTextBars(align?: string) {
  return BAR_WIDTHS.map((width, index) => {
    const freeSpace = 100 - width;
    // Any value other than left or right centres the bar, including undefined. A width of 95
    // leaves 5 free, which is rounded down to an offset of 2%.
    const x = align === 'left' ? 0 : align === 'right' ? freeSpace : Math.floor(freeSpace / 2);
    return { x: `${x}%`, y: 6 + 28 * index, width: `${width}%`, height: 22 } as const;
  });
}

/** Shows skeletons with the same layout as product cards. */
export function ProductsLoadingView({
  numberOfColumns = 1,
  totalItemCount,
  contentTextAlign,
  thumbnailPosition = 'top',
  thumbnailNoImageApproach = 'placeholder',
}: ProductsLoadingViewProps) {
  // Checks the type and not the truthiness, so that a count of 0 renders no cards instead of three
  // rows.
  const cardCount = typeof totalItemCount === 'number' ? totalItemCount : numberOfColumns * 3;
  const cardKeys = Array.from({ length: cardCount }, (_, index) => `product_loading_item_${index}`);
  const imageAspectRatio = parseAspectRatio(SystemSettingService.getThemeConfig('ratioPlp', '1:1'));
  const isThumbnailBesideText = thumbnailPosition === 'left' || thumbnailPosition === 'right';
  // "right" sets both flags: the card becomes a row with the thumbnail last. "bottom" sets only
  // this one.
  const isThumbnailAfterText = thumbnailPosition === 'bottom' || thumbnailPosition === 'right';
  const sheet = styles({ isThumbnailBesideText, imageAspectRatio });
  const gridStyles = productGridStyles(numberOfColumns);
  const textBars = createTextBars(contentTextAlign);
  const thumbnail = thumbnailNoImageApproach === 'placeholder' && (
    <View style={sheet.thumbnail}>
      <Skeleton style={sheet.image} />
    </View>
  );

  return (
    <View
      style={[gridStyles.list, sheet.list]}
      accessible
      role="progressbar"
      aria-label={t('ui.accessibility.loading')}
    >
      {cardKeys.map((key) => (
        <View key={key} style={[gridStyles.cell, gridStyles.column, sheet.card]}>
          {!isThumbnailAfterText && thumbnail}
          <Skeleton style={sheet.text} bars={textBars} />
          {isThumbnailAfterText && thumbnail}
        </View>
      ))}
    </View>
  );
}
