import type { CardOptions } from '@/components/catalogue/product-card';
import { createThemeConfigReader } from '@/core/settings';

const config = createThemeConfigReader('screens.products');

/** The theme's options for product lists, read at every render. */
export const listConfig = () => ({
  numberOfColumns: config('list.numberOfColumns', 2),
  enableSeparator: config('list.enableSeparator', false),
  enableQuickAddItem: config('enableQuickAddItem', false),
  enableTotalCount: config('header.enableTotalCount', true),
  enableSearch: config('header.enableSearch', false),
  enableCategoryList: config('header.enableCategoryList', false),
  toolbar: { enableSortBy: true, enableFilter: true, ...config('toolbar', {}) },
});

const card = createThemeConfigReader('screens.products.listItem');

export const cardLook = (): CardOptions => ({
  favouriteButtonPosition: card('favouriteButtonPosition', 'right|top'),
  favouriteButtonPositionOffset: card('favouriteButtonPositionOffset', -5),
  thumbnailNoImageApproach: card<CardOptions['thumbnailNoImageApproach']>(
    'thumbnailNoImageApproach',
    'placeholder',
  ),
  contentSequence: card('contentSequence', ['customLabels', 'title', 'price', 'swatches']),
  contentTextAlign: card<CardOptions['contentTextAlign']>('contentTextAlign', 'center'),
  contentTextSize: card('contentTextSize', 16),
  thumbnailPosition: card<CardOptions['thumbnailPosition']>('thumbnailPosition', 'top'),
  // Undefined lets the card use its own theme setting.
  thumbnailRoundedCorners: card('thumbnailRoundedCorners') ?? undefined,
  titleMaxNumberOfLines: card('titleMaxNumberOfLines', 5),
  descriptionMaxNumberOfLines: card('descriptionMaxNumberOfLines', 2),
});
