import { View } from 'react-native';
import type { CardOptions } from '@/components/catalogue/product-card/types';
import { Skeleton } from '@/components/feedback/skeleton';
import { aspectRatioOf } from '@/components/media/image-views';
import { t } from '@/core/locale';
import { SystemSettingService } from '@/core/settings';
import styles, { productGrid } from './styles';

export interface ProductsLoadingViewProps
  extends Pick<CardOptions, 'contentTextAlign' | 'thumbnailPosition' | 'thumbnailNoImageApproach'> {
  numberOfColumns?: number;
  /** Three rows by default. */
  totalItemCount?: number;
}

const WIDTHS = [50, 95, 60, 35];

function textBars(align?: string) {
  return WIDTHS.map((width, index) => {
    const free = 100 - width;
    const x = align === 'left' ? 0 : align === 'right' ? free : Math.floor(free / 2);
    return { x: `${x}%`, y: 6 + 28 * index, width: `${width}%`, height: 22 } as const;
  });
}

/** A skeleton grid with the layout of the product cards. */
export function ProductsLoadingView({
  numberOfColumns = 1,
  totalItemCount,
  contentTextAlign,
  thumbnailPosition = 'top',
  thumbnailNoImageApproach = 'placeholder',
}: ProductsLoadingViewProps) {
  const length = typeof totalItemCount === 'number' ? totalItemCount : numberOfColumns * 3;
  const places = Array.from({ length }, (_, index) => `product_loading_item_${index}`);
  const ratio = aspectRatioOf(SystemSettingService.getThemeConfig('ratioPlp', '1:1'));
  const atSide = thumbnailPosition === 'left' || thumbnailPosition === 'right';
  const isLast = thumbnailPosition === 'bottom' || thumbnailPosition === 'right';
  const sheet = styles({ atSide, ratio });
  const grid = productGrid(numberOfColumns);
  const bars = textBars(contentTextAlign);
  const thumbnail = thumbnailNoImageApproach === 'placeholder' && (
    <View style={sheet.thumbnail}>
      <Skeleton style={sheet.picture} />
    </View>
  );

  return (
    <View
      style={[grid.list, sheet.list]}
      accessible
      role="progressbar"
      aria-label={t('ui.accessibility.loading')}
    >
      {places.map((place) => (
        <View key={place} style={[grid.cell, grid.column, sheet.card]}>
          {!isLast && thumbnail}
          <Skeleton style={sheet.text} bars={bars} />
          {isLast && thumbnail}
        </View>
      ))}
    </View>
  );
}
