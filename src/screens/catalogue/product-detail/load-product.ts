import { fetchProduct, fetchProductsByProductCode, fetchSkusByIdAll } from '@/api/endpoints/products';
import { createLocalError } from '@/api/error';
import type { RequestScope } from '@/api/scope';
import type { ApiError } from '@/core/api-error';
import type { Product, ProductAddon, Sku } from '@/core/records';
import { countSections, getNestedAddonSkuIds, siblingsSection } from './addon-sections';
import { isRequired } from './addons/section-rules';

/** What the page still waits for: the product, its sections of add-ons, and fresh prices and stock. */
export type Pending = 'init' | 'addons' | 'noCache';

export interface ProductParts {
  product: Partial<Product>;
  /** The sections of add-ons, or the one with the product's siblings. */
  productAddons: readonly ProductAddon[];
  siblingsSkuIds: readonly number[];
  skuStore: readonly Sku[];
  pending: readonly Pending[];
  /** The first request that failed. */
  failure?: ApiError;
}

export interface Wanted {
  productId?: number | string;
  /** The partial sku from the route. */
  given: Partial<Sku>;
  isEditing: boolean;
  hideReviews: boolean;
  hideAddons: boolean;
}

const SKU_GROUPS = ['price', 'color_option', 'size_option'];

/**
 * Loads a product in steps and passes each to `show`, which returns false to stop. The description may come
 * from the cache; prices and stock never do. One failed request does not
 * stop the others.
 */
export async function loadProduct(
  { productId: id, given, isEditing, hideReviews, hideAddons }: Wanted,
  scope: RequestScope,
  show: (part: Partial<ProductParts>) => boolean,
) {
  let failure: ApiError | undefined;
  const answerTo = <Reply>(request: Promise<Reply>) =>
    request.catch((reason) => {
      failure ??= reason;
      return undefined;
    });
  show({ pending: ['init', 'addons', 'noCache'], failure });

  const includeGroups = [...(hideReviews ? [] : ['reviews']), ...(hideAddons ? [] : ['addons'])];
  const loaded = (await answerTo(fetchProduct({ id, includeGroups }, scope)))?.product;
  const product = { ...given.product, ...loaded };
  if (!show({ product, pending: ['addons', 'noCache'] })) return;

  const code = (!isEditing && loaded?.meta?.siblingsProductCodes) || [];
  const siblings = code.length
    ? await answerTo(fetchProductsByProductCode({ code, schemaType: 'siblings' }, scope))
    : undefined;
  const ownSections = code.length || hideAddons ? [] : (product.productAddons ?? []);
  const productAddons = siblings ? [siblingsSection(product as Product, siblings.skus)] : ownSections;
  const siblingsSkuIds = siblings?.skus.map((sku) => sku.id) ?? [];
  // Otherwise the button would ask for choices that the page does not offer.
  const lacksSections = !productAddons.length && countSections(product, { isEditing, hideAddons }) > 0;
  const lacksChoices = productAddons.some((section) => !section.addons?.length && isRequired(section));
  if (lacksSections || lacksChoices) failure ??= createLocalError();
  if (!show({ productAddons, siblingsSkuIds, pending: ['noCache'] })) return;

  const ownIds = product.skus?.map((sku) => sku.id) ?? (given.id ? [given.id] : []);
  const ids = [...new Set([...ownIds, ...getNestedAddonSkuIds(productAddons)])];
  const fresh = ids.length
    ? await answerTo(fetchSkusByIdAll({ id: ids, includeGroups: SKU_GROUPS }, scope))
    : undefined;
  show({ ...(fresh && { skuStore: fresh.skus }), pending: [], failure });
}
