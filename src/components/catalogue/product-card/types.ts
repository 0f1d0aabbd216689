import type { Sku } from '@/core/records';

export type ContentPart = 'customLabels' | 'title' | 'price' | 'details' | 'variantsName' | 'swatches';

/** Options that a product list passes to all of its cards. Most of them come from the theme. */
export interface CardOptions {
  priceLoading?: boolean;
  /** The parts of the card in display order. Unknown names are ignored. */
  contentSequence?: readonly (ContentPart | (string & {}))[];
  contentTextAlign?: 'left' | 'center' | 'right';
  contentTextSize?: number;
  titleMaxNumberOfLines?: number;
  descriptionMaxNumberOfLines?: number;
  /** The favourite button's position on the image, such as "right|top", and its distance from those edges. */
  favouriteButtonPosition?: string;
  favouriteButtonPositionOffset?: number;
  thumbnailPosition?: 'top' | 'left' | 'right' | 'bottom';
  thumbnailRoundedCorners?: number;
  /** Whether to show a placeholder or hide the thumbnail if the product has no image. */
  thumbnailNoImageApproach?: 'placeholder' | 'hidden';
  /** Whether the sold-out label replaces all other labels. */
  soldOutOverrideAllLabels?: boolean;
}

export interface ProductCardProps extends CardOptions {
  sku?: Sku | null;
  /** The SKUs of sibling products. If there are any, the card shows their lowest price. */
  siblingsSkus?: readonly Sku[];
  /** Opens the quick-add sheet instead of the product page. */
  useQuickAdd?: boolean;
}
