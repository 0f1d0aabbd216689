import type { CardLook } from '@/components/catalogue/product-card';
import { SystemSettingService } from '@/core/settings';

const config = (path: string, otherwise?: unknown) =>
  SystemSettingService.getThemeConfig(`screens.products.${path}`, otherwise);

/** How the brand wants its product lists; read whenever one is drawn. */
export const listConfig = () => ({
  numberOfColumns: config('list.numberOfColumns', 2) as number,
  enableSeparator: config('list.enableSeparator', false) as boolean,
  enableQuickAddItem: config('enableQuickAddItem', false) as boolean,
  enableTotalCount: config('header.enableTotalCount', true) as boolean,
  enableSearch: config('header.enableSearch', false) as boolean,
  enableCategoryList: config('header.enableCategoryList', false) as boolean,
  toolbar: { enableSortBy: true, enableFilter: true, ...config('toolbar', {}) } as {
    enableSortBy: boolean;
    enableFilter: boolean;
  },
});

const card = (name: string, otherwise?: unknown) => config(`listItem.${name}`, otherwise);

export const cardLook = (): CardLook => ({
  favouriteButtonPosition: card('favouriteButtonPosition', 'right|top'),
  favouriteButtonPositionOffset: card('favouriteButtonPositionOffset', -5),
  thumbnailNoImageApproach: card('thumbnailNoImageApproach', 'placeholder'),
  contentSequence: card('contentSequence', ['customLabels', 'title', 'price', 'swatches']),
  contentTextAlign: card('contentTextAlign', 'center'),
  contentTextSize: card('contentTextSize', 16),
  thumbnailPosition: card('thumbnailPosition', 'top'),
  // Without a setting of its own the list leaves them to the card.
  thumbnailRoundedCorners: card('thumbnailRoundedCorners') ?? undefined,
  titleMaxNumberOfLines: card('titleMaxNumberOfLines', 5),
  descriptionMaxNumberOfLines: card('descriptionMaxNumberOfLines', 2),
});
