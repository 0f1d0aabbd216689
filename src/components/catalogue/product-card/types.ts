import type { Sku } from '@/core/records';

export type ContentPart = 'customLabels' | 'title' | 'price' | 'details' | 'variantsName' | 'swatches';

/** What a list decides about its cards, mostly by the brand's theme. */
export interface CardLook {
  priceLoading?: boolean;
  /** The parts in their order; a name that is none renders nothing. */
  contentSequence?: readonly (ContentPart | (string & {}))[];
  contentTextAlign?: 'left' | 'center' | 'right';
  contentTextSize?: number;
  titleMaxNumberOfLines?: number;
  descriptionMaxNumberOfLines?: number;
  /** The edges of the picture at which the heart lies, such as "right|top", and its distance from them. */
  favouriteButtonPosition?: string;
  favouriteButtonPositionOffset?: number;
  thumbnailPosition?: 'top' | 'left' | 'right' | 'bottom';
  thumbnailRoundedCorners?: number;
  /** What stands in place of a missing picture. */
  thumbnailNoImageApproach?: 'placeholder' | 'hidden';
  /** Whether the sold-out label takes the place of the others. */
  soldOutOverrideAllLabels?: boolean;
}

export interface ProductCardProps extends CardLook {
  sku?: Sku | null;
  /** The skus of the product's siblings; the price is the one from which they begin. */
  siblingsSkus?: readonly Sku[];
  /** Opens the sheet for a quick purchase in place of the product's page. */
  useQuickAdd?: boolean;
}
