import { fetchProduct, fetchProductsByProductCode, fetchSkusByIdAll } from '@/api/endpoints/products';
import { createLocalError } from '@/api/error';
import type { RequestScope } from '@/api/scope';
import type { ApiError } from '@/core/api-error';
import type { Product, ProductAddon, Sku } from '@/core/records';
import { countSections, createSiblingsSection, getNestedAddonSkuIds } from './addon-sections';
import { isRequired } from './addons/section-rules';

/**
 * A loading step: "init" loads the product, "addons" its add-on sections, and "noCache" the current prices
 * and stock.
 */
export type LoadingStep = 'init' | 'addons' | 'noCache';

export interface ProductPageState {
  product: Partial<Product>;
  /** The add-on sections, or a single section with the product's siblings. */
  productAddons: readonly ProductAddon[];
  siblingsSkuIds: readonly number[];
  skuStore: readonly Sku[];
  loadingSteps: readonly LoadingStep[];
  /** The first failure while loading. Later steps may still have succeeded. */
  failure?: ApiError;
}

export interface LoadProductOptions {
  productId?: number | string;
  /** Partial SKU from the route parameters. */
  routeSku: Partial<Sku>;
  isEditing: boolean;
  hideReviews: boolean;
  hideAddons: boolean;
}

const SKU_INCLUDE_GROUPS = ['price', 'color_option', 'size_option'];

/**
 * Loads a product in steps and passes each result to `onUpdate`. If `onUpdate` returns false, cancels the
 * remaining steps. If a request fails, the other steps still run. The product details may come from the
 * cache, but prices and stock never do.
 */
export async function loadProduct(
  { productId: id, routeSku, isEditing, hideReviews, hideAddons }: LoadProductOptions,
  scope: RequestScope,
  onUpdate: (part: Partial<ProductPageState>) => boolean,
) {
  let failure: ApiError | undefined;
  const catchFailure = <Result>(request: Promise<Result>) =>
    request.catch((error) => {
      failure ??= error;
      return undefined;
    });
  onUpdate({ loadingSteps: ['init', 'addons', 'noCache'], failure });

  const includeGroups = [...(hideReviews ? [] : ['reviews']), ...(hideAddons ? [] : ['addons'])];
  const loadedProduct = (await catchFailure(fetchProduct({ id, includeGroups }, scope)))?.product;
  const product = { ...routeSku.product, ...loadedProduct };
  if (!onUpdate({ product, loadingSteps: ['addons', 'noCache'] })) return;

  const siblingCodes = (!isEditing && loadedProduct?.meta?.siblingsProductCodes) || [];
  const siblingsResponse = siblingCodes.length
    ? await catchFailure(fetchProductsByProductCode({ code: siblingCodes, schemaType: 'siblings' }, scope))
    : undefined;
  const addonSections = siblingCodes.length || hideAddons ? [] : (product.productAddons ?? []);
  const productAddons = siblingsResponse
    ? [createSiblingsSection(product as Product, siblingsResponse.skus)]
    : addonSections;
  const siblingsSkuIds = siblingsResponse?.skus.map((sku) => sku.id) ?? [];
  // Report missing add-ons as a failure. Otherwise, the button would ask the customer to select add-ons that
  // the page doesn't show.
  const hasMissingSections = !productAddons.length && countSections(product, { isEditing, hideAddons }) > 0;
  const hasMissingOptions = productAddons.some((section) => !section.addons?.length && isRequired(section));
  if (hasMissingSections || hasMissingOptions) failure ??= createLocalError();
  if (!onUpdate({ productAddons, siblingsSkuIds, loadingSteps: ['noCache'] })) return;

  const productSkuIds = product.skus?.map((sku) => sku.id) ?? (routeSku.id ? [routeSku.id] : []);
  const skuIds = [...new Set([...productSkuIds, ...getNestedAddonSkuIds(productAddons)])];
  const skusResponse = skuIds.length
    ? await catchFailure(fetchSkusByIdAll({ id: skuIds, includeGroups: SKU_INCLUDE_GROUPS }, scope))
    : undefined;
  onUpdate({ ...(skusResponse && { skuStore: skusResponse.skus }), loadingSteps: [], failure });
}
