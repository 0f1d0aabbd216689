import type { CustomLabel, Product } from '@/core/records';

export const CONTENT_SEQUENCE = [
  'images',
  'customLabels',
  'title',
  'price',
  'customLabelsPosition2',
  'rating',
  'variants',
  'addons',
  'attributes',
  'description',
  'contentGroup',
  'relatedProducts',
  'reviews',
];

interface Content {
  product: Partial<Product>;
  activeLabels: readonly CustomLabel[];
  isSoldOut: boolean;
  /** Whether the sold-out label replaces the other labels. */
  soldOutLabelOverrideAllExistingLabels: boolean;
  hasRelatedProducts: boolean;
  hideReviews: boolean;
}

/** The sections that have something to show, above the add-ons and below them. */
export function contentSections(sequence: readonly string[], content: Content) {
  const { product, activeLabels, isSoldOut, hasRelatedProducts, hideReviews } = content;
  const hasOneLabel = isSoldOut && content.soldOutLabelOverrideAllExistingLabels;
  const hasLabels = (position: string) =>
    activeLabels.some(({ frontendPosition }) => frontendPosition === position);
  const isEmpty: Record<string, boolean> = {
    customLabels: !isSoldOut && !hasLabels('1'),
    customLabelsPosition2: hasOneLabel || !hasLabels('2'),
    variants: !!product.colorOptionVariantType?.hideVariant && !!product.sizeOptionVariantType?.hideVariant,
    attributes: !product.productDetailAttributes?.length,
    relatedProducts: !hasRelatedProducts,
    rating: hideReviews,
    reviews: hideReviews,
  };
  const shown = sequence.filter((name) => !isEmpty[name]);
  const split = shown.indexOf('addons');
  return split < 0
    ? { header: shown, footer: [] }
    : { header: shown.slice(0, split), footer: shown.slice(split + 1) };
}
