/*
 * Reads the theme's settings for product lists and their cards, each with a fallback where the
 * theme sets none. Both exported functions build a new object on every call, so callers see the
 * theme's current values.
 */
import type { CardOptions } from '@/components/catalogue/product-card';
import { createThemeConfigReader } from '@/core/settings';

/**
 * Prefixes each key with the list's path. The toolbar's defaults are merged with the theme's
 * object, so a theme that sets only `enableFilter: false` keeps `enableSortBy: true`.
 */
const getThemeOption = createThemeConfigReader('screens.products');

/** Returns the theme's options for product lists. Call this on every render, because the theme can change. */
export const getListOptions = () => ({
  numberOfColumns: getThemeOption('list.numberOfColumns', 2),
  enableSeparator: getThemeOption('list.enableSeparator', false),
  enableQuickAddItem: getThemeOption('enableQuickAddItem', false),
  enableTotalCount: getThemeOption('header.enableTotalCount', true),
  enableSearch: getThemeOption('header.enableSearch', false),
  enableCategoryList: getThemeOption('header.enableCategoryList', false),
  toolbar: { enableSortBy: true, enableFilter: true, ...getThemeOption('toolbar', {}) },
});

const getCardThemeOption = createThemeConfigReader('screens.products.listItem');

/**
 * Call this while rendering as well, since a stored result would keep the old theme's values. The
 * explicit type arguments tie a setting to the values that `CardOptions` accepts, where a plain
 * string fallback would be too general.
 */
export const getCardOptions = (): CardOptions => ({
  favouriteButtonPosition: getCardThemeOption('favouriteButtonPosition', 'right|top'),
  favouriteButtonPositionOffset: getCardThemeOption('favouriteButtonPositionOffset', -5),
  thumbnailNoImageApproach: getCardThemeOption<CardOptions['thumbnailNoImageApproach']>(
    'thumbnailNoImageApproach',
    'placeholder',
  ),
  contentSequence: getCardThemeOption('contentSequence', ['customLabels', 'title', 'price', 'swatches']),
  contentTextAlign: getCardThemeOption<CardOptions['contentTextAlign']>('contentTextAlign', 'center'),
  contentTextSize: getCardThemeOption('contentTextSize', 16),
  thumbnailPosition: getCardThemeOption<CardOptions['thumbnailPosition']>('thumbnailPosition', 'top'),
  // Convert null to `undefined`, so that the card falls back to its own theme option.
  thumbnailRoundedCorners: getCardThemeOption('thumbnailRoundedCorners') ?? undefined,
  titleMaxNumberOfLines: getCardThemeOption('titleMaxNumberOfLines', 5),
  descriptionMaxNumberOfLines: getCardThemeOption('descriptionMaxNumberOfLines', 2),
});
