import { fetchProductsByProductCode } from '@/api/endpoints/products';
import { newRequestScope } from '@/api/scope';
import type { Sku } from '@/core/records';

export interface SiblingPrices {
  /** Skus of the siblings, with their prices. */
  skus: readonly Sku[];
  /** The ids of the skus whose siblings are still loading. */
  loading: readonly number[];
}

export const NO_SIBLINGS: SiblingPrices = { skus: [], loading: [] };

const siblingCodes = ({ product }: Sku) => product?.meta?.siblingsProductCodes?.filter(Boolean) ?? [];

const byId = (skus: readonly Sku[]) => {
  const known = new Set<number>();
  return skus.filter(({ id }) => !known.has(id) && known.add(id));
};

async function fetchAll(code: string[], scope: ReturnType<typeof newRequestScope>) {
  const skus: Sku[] = [];
  let page = await fetchProductsByProductCode({ code, schemaType: 'siblingsPrice' }, scope);
  skus.push(...page.skus);
  while (page.next) {
    page = await page.next();
    skus.push(...page.skus);
  }
  return skus;
}

/** Loads the prices of sibling products, since a card shows the lowest of them. */
export function newSiblingPrices(onChange: (prices: SiblingPrices) => void) {
  let prices = NO_SIBLINGS;
  // One scope per page, so that a new page does not cancel the price request of the one before.
  let scopes: ReturnType<typeof newRequestScope>[] = [];
  const put = (change: Partial<SiblingPrices>) => {
    prices = { ...prices, ...change };
    onChange(prices);
  };

  return {
    /** One request for the siblings of a whole page. */
    async load(page: readonly Sku[]) {
      const withSiblings = page.filter((sku) => siblingCodes(sku).length);
      const codes = [...new Set(withSiblings.flatMap(siblingCodes))];
      if (!codes.length) return;

      const ids = withSiblings.map(({ id }) => id);
      const scope = newRequestScope();
      scopes.push(scope);
      put({ loading: [...new Set([...prices.loading, ...ids])] });
      // After a failure the products show their own prices.
      const skus = await fetchAll(codes, scope).catch(() => []);
      if (scope.isClosed()) return;
      put({
        skus: byId([...prices.skus, ...skus]),
        loading: prices.loading.filter((id) => !ids.includes(id)),
      });
    },
    reset() {
      for (const scope of scopes) scope.close();
      scopes = [];
      if (prices !== NO_SIBLINGS) put(NO_SIBLINGS);
    },
  };
}

/** The siblings of a product among loaded skus. */
export function siblingsOf(sku: Sku, skus: readonly Sku[]): readonly Sku[] {
  const codes = siblingCodes(sku);
  return codes.length ? skus.filter(({ product }) => codes.includes(product?.code ?? '')) : [];
}
