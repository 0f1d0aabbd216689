import { fetchProductsByProductCode } from '@/api/endpoints/products';
import { newRequestScope } from '@/api/scope';
import type { Sku } from '@/core/records';

export interface SiblingPrices {
  /** The sibling products' SKUs, including their prices. */
  skus: readonly Sku[];
  /** The IDs of the SKUs whose sibling prices are loading for the first time. */
  loadingIds: readonly number[];
}

export const NO_SIBLING_PRICES: SiblingPrices = { skus: [], loadingIds: [] };

const getSiblingProductCodes = ({ product }: Sku) =>
  product?.meta?.siblingsProductCodes?.filter(Boolean) ?? [];

const dedupeById = (skus: readonly Sku[]) => {
  const seenIds = new Set<number>();
  return skus.filter(({ id }) => !seenIds.has(id) && seenIds.add(id));
};

async function fetchSiblings(code: string[], scope: ReturnType<typeof newRequestScope>) {
  const skus: Sku[] = [];
  let page = await fetchProductsByProductCode({ code, schemaType: 'siblingsPrice' }, scope);
  skus.push(...page.skus);
  while (page.next) {
    page = await page.next();
    skus.push(...page.skus);
  }
  return skus;
}

/**
 * Creates a loader for the SKUs of sibling products. Product cards need these SKUs to show the lowest price
 * among all siblings.
 */
export function createSiblingPriceLoader(onChange: (prices: SiblingPrices) => void) {
  let prices = NO_SIBLING_PRICES;
  // Use a separate scope for every page, so that a new page does not cancel the price request for the
  // previous page.
  let scopes: ReturnType<typeof newRequestScope>[] = [];
  const updatePrices = (change: Partial<SiblingPrices>) => {
    prices = { ...prices, ...change };
    onChange(prices);
  };

  return {
    /** Loads the sibling prices for a whole page with a single request. */
    async load(page: readonly Sku[]) {
      const skusWithSiblings = page.filter((sku) => getSiblingProductCodes(sku).length);
      const codes = [...new Set(skusWithSiblings.flatMap(getSiblingProductCodes))];
      if (!codes.length) return;

      // Keep the old prices visible while a revalidated list reloads them.
      const ids = skusWithSiblings
        .filter((sku) => !findSiblings(sku, prices.skus).length)
        .map(({ id }) => id);
      const scope = newRequestScope();
      scopes.push(scope);
      updatePrices({ loadingIds: [...new Set([...prices.loadingIds, ...ids])] });
      // If the request fails, the cards show the products' own prices.
      const skus = await fetchSiblings(codes, scope).catch(() => []);
      if (scope.isClosed()) return;
      updatePrices({
        skus: dedupeById([...skus, ...prices.skus]),
        loadingIds: prices.loadingIds.filter((id) => !ids.includes(id)),
      });
    },
    reset() {
      for (const scope of scopes) scope.close();
      scopes = [];
      if (prices !== NO_SIBLING_PRICES) updatePrices(NO_SIBLING_PRICES);
    },
  };
}

/** Returns the loaded SKUs that belong to sibling products of the given SKU. */
export function findSiblings(sku: Sku, skus: readonly Sku[]): readonly Sku[] {
  const codes = getSiblingProductCodes(sku);
  return codes.length ? skus.filter(({ product }) => codes.includes(product?.code ?? '')) : [];
}
