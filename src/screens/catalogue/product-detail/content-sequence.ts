/*
 * Decides which parts of the product page appear and in what order. getVisibleSections drops the
 * names without content from a given sequence, then splits the rest around "addons", so the caller
 * can place the add-on list between the two halves.
 */
import type { CustomLabel, Product } from '@/core/records';

export const DEFAULT_CONTENT_SEQUENCE = [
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

interface PageContent {
  product: Partial<Product>;
  activeLabels: readonly CustomLabel[];
  isSoldOut: boolean;
  /** Whether the sold-out label replaces the other labels. */
  soldOutLabelOverrideAllExistingLabels: boolean;
  hasRelatedProducts: boolean;
  hideReviews: boolean;
}

/** Returns the sections that have content, split into those above and those below the add-ons. */
export function getVisibleSections(sequence: readonly string[], content: PageContent) {
  const { product, activeLabels, isSoldOut, hasRelatedProducts, hideReviews } = content;
  // While this holds, the second label position is hidden, but the first stays visible even
  // without labels, because a sold-out product keeps it.
  const hasOnlySoldOutLabel = isSoldOut && content.soldOutLabelOverrideAllExistingLabels;
  const hasLabels = (position: string) =>
    activeLabels.some(({ frontendPosition }) => frontendPosition === position);
  // Names not listed here, such as "images" or "title", look up as undefined and always stay.
  // Variants are dropped only if both types exist and are hidden.
  const isEmptyBySection: Record<string, boolean> = {
    customLabels: !isSoldOut && !hasLabels('1'),
    customLabelsPosition2: hasOnlySoldOutLabel || !hasLabels('2'),
    variants: !!product.colorOptionVariantType?.hideVariant && !!product.sizeOptionVariantType?.hideVariant,
    attributes: !product.productDetailAttributes?.length,
    relatedProducts: !hasRelatedProducts,
    rating: hideReviews,
    reviews: hideReviews,
  };
  const visibleSections = sequence.filter((name) => !isEmptyBySection[name]);
  const addonsIndex = visibleSections.indexOf('addons');
  // "addons" itself is in neither half: title, addons, reviews gives the header "title" and the
  // footer "reviews". Without it, everything goes in the header.
  return addonsIndex < 0
    ? { header: visibleSections, footer: [] }
    : { header: visibleSections.slice(0, addonsIndex), footer: visibleSections.slice(addonsIndex + 1) };
}
