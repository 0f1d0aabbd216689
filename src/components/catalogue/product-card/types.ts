import type { Sku } from '@/core/records';

export type ContentPart = 'customLabels' | 'title' | 'price' | 'details' | 'variantsName' | 'swatches';

/** The options that a list sets on its cards, mostly from the theme. */
export interface CardOptions {
  priceLoading?: boolean;
  /** The parts in their order; an unknown name renders nothing. */
  contentSequence?: readonly (ContentPart | (string & {}))[];
  contentTextAlign?: 'left' | 'center' | 'right';
  contentTextSize?: number;
  titleMaxNumberOfLines?: number;
  descriptionMaxNumberOfLines?: number;
  /** The heart's position on the image, such as "right|top", and its offset from those edges. */
  favouriteButtonPosition?: string;
  favouriteButtonPositionOffset?: number;
  thumbnailPosition?: 'top' | 'left' | 'right' | 'bottom';
  thumbnailRoundedCorners?: number;
  /** What to show when there is no image. */
  thumbnailNoImageApproach?: 'placeholder' | 'hidden';
  /** Whether the sold-out label takes the place of the others. */
  soldOutOverrideAllLabels?: boolean;
}

export interface ProductCardProps extends CardOptions {
  sku?: Sku | null;
  /** The skus of the product's siblings; the card shows their lowest price. */
  siblingsSkus?: readonly Sku[];
  /** Opens the quick-add sheet instead of the product page. */
  useQuickAdd?: boolean;
}
