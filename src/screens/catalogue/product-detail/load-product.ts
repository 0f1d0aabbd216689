import { fetchProduct, fetchProductsByProductCode, fetchSkusByIdAll } from '@/api/endpoints/products';
import { createLocalError } from '@/api/error';
import type { RequestScope } from '@/api/scope';
import { type ApiError, CANCELLED } from '@/core/api-error';
import type { Product, ProductAddon, Sku } from '@/core/records';
import { countSections, createSiblingsSection, getNestedAddonSkuIds } from './addon-sections';
import { isRequired } from './addons/section-rules';

/**
 * The steps in their order: "init" loads the product, "addons" its add-on sections, and "noCache" the current
 * prices and stock.
 */
export const LOADING_STEPS = ['init', 'addons', 'noCache'] as const;

export type LoadingStep = (typeof LOADING_STEPS)[number];

interface LoadedProduct {
  product: Partial<Product>;
  /** The add-on sections, or a single section with the product's siblings. */
  productAddons: readonly ProductAddon[];
  siblingsSkuIds: readonly number[];
  skuStore: readonly Sku[];
}

export interface LoadProgress extends LoadedProduct {
  /** The steps that are not complete yet. */
  loadingSteps: readonly LoadingStep[];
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
 * Loads a product in steps, and reports the result of each step to `onProgress`. If a request fails, still sends
 * the others, so that the page shows as much as possible, and then rejects with the first failure. The product
 * details may come from the cache, but prices and stock never do.
 */
export async function loadProduct(
  { productId: id, routeSku, isEditing, hideReviews, hideAddons }: LoadProductOptions,
  scope: RequestScope,
  onProgress: (update: Partial<LoadProgress>) => void,
): Promise<LoadedProduct> {
  let firstFailure: ApiError | undefined;
  const catchFailure = <Result>(request: Promise<Result>) =>
    request.catch((failure) => {
      if (failure === CANCELLED) throw failure;
      firstFailure ??= failure;
      return undefined;
    });
  // Start with all steps again, because the related products and the reviews only reload after the "init" step.
  onProgress({ loadingSteps: LOADING_STEPS });

  const includeGroups = [...(hideReviews ? [] : ['reviews']), ...(hideAddons ? [] : ['addons'])];
  const loadedProduct = (await catchFailure(fetchProduct({ id, includeGroups }, scope)))?.product;
  const product = { ...routeSku.product, ...loadedProduct };
  onProgress({ product, loadingSteps: ['addons', 'noCache'] });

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
  if (hasMissingSections || hasMissingOptions) firstFailure ??= createLocalError();
  onProgress({ productAddons, siblingsSkuIds, loadingSteps: ['noCache'] });

  const productSkuIds = product.skus?.map((sku) => sku.id) ?? (routeSku.id ? [routeSku.id] : []);
  const skuIds = [...new Set([...productSkuIds, ...getNestedAddonSkuIds(productAddons)])];
  const skusResponse = skuIds.length
    ? await catchFailure(fetchSkusByIdAll({ id: skuIds, includeGroups: SKU_INCLUDE_GROUPS }, scope))
    : undefined;
  if (skusResponse) onProgress({ skuStore: skusResponse.skus });
  if (firstFailure) throw firstFailure;
  return { product, productAddons, siblingsSkuIds, skuStore: skusResponse?.skus ?? [] };
}
