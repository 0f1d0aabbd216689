/*
 * Finds, sorts and thins out the SKUs that a request asks for. getMatchingSkus turns each query
 * parameter that is present into a filter function and keeps the active SKUs that pass all of
 * them. The factories run once per request, and the resulting filters then run for each SKU.
 * sortSkus and dedupeByProduct work on such a list; the order they receive matters, because
 * dedupeByProduct prefers earlier SKUs.
 */
import { getSkuPrice, isInStock } from '../json/catalogue';
import { labels, productGroups } from '../seed/labels';
import { membershipChannelCode } from '../seed/reference';
import { getCategoryPath } from '../seed/taxonomy';
import type { Product, Sku } from '../state/catalogue';
import type { Shop } from '../state/shop';
import type { ShopRequest } from '../wire/shop-request';
import { toSimplifiedCharacters, toSimplifiedChinese } from '../wire/simplified-chinese';
import { translate } from '../wire/text';

/**
 * Gets both records because some filters look at the product and others at the SKU. A filter that
 * only reads the product accepts or rejects all its SKUs together.
 */
type SkuFilter = (product: Product, sku: Sku) => boolean;

/**
 * NFD splits an accented letter into a base letter and a mark, which the next step removes, so
 * "Café" becomes "cafe". Search terms and product texts must both go through this function, or
 * they wouldn't match.
 */
const normalizeText = (text: string) =>
  toSimplifiedCharacters(text)
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();

/**
 * Building the text is costly and would otherwise be repeated for each SKU and search term. The
 * keys are product objects, so a cached text isn't rebuilt if a product is edited in place.
 */
const searchTextCache = new WeakMap<Product, string>();

/** Returns the product's searchable text in all languages, so that customers can search in any language. */
function getSearchText(product: Product) {
  let text = searchTextCache.get(product);
  if (text === undefined) {
    const { title, code, detailsPlainText, brands } = product;
    // Each part contributes three versions: both results of translate, and a simplified form of
    // the second one.
    const translations = [title, detailsPlainText].flatMap((part) => [
      translate(part, false),
      translate(part, true),
      toSimplifiedChinese(translate(part, true)),
    ]);
    text = normalizeText([code, ...translations, ...brands.map(({ name }) => name)].join(' '));
    searchTextCache.set(product, text);
  }
  return text;
}

const createProductGroupFilter = (groups: typeof productGroups): SkuFilter => {
  // Collects the product codes once, so that each SKU needs only a set lookup. If no group was
  // selected, the set is empty and no product matches.
  const codes = new Set(groups.flatMap(({ productCodes }) => productCodes));
  return ({ code }) => codes.has(code);
};

/**
 * One shared label is enough for a product to match. If the request names only unknown labels,
 * nothing matches.
 */
const createLabelFilter = (selectedLabels: typeof labels): SkuFilter => {
  const codes = selectedLabels.map(({ code }) => code);
  return (product) => product.labels.some((code) => codes.includes(code));
};

/** Functions that create a filter from a query parameter's values, by parameter name. */
const filterFactories: Record<string, (values: string[], shop: Shop) => SkuFilter> = {
  id: (values) => {
    // Accepts repeated parameters as well as comma-separated lists: "12,15" and "20" give three
    // ids. They stay strings, which is why the SKU's id is converted for the comparison.
    const ids = new Set(values.flatMap((value) => value.split(',')));
    return (_, sku) => ids.has(String(sku.id));
  },
  product_code_eq: (codes) => (product) => codes.includes(product.code),
  color_option_code_eq: (codes, shop) => (_, sku) =>
    codes.includes(shop.index.colorOptionById.get(sku.colorOptionId)?.code ?? ''),
  q: (values) => {
    // Each term must occur somewhere in the text, in any order and also inside a word: "shirt"
    // finds "T-shirts". A query of only spaces leaves no terms, so it excludes nothing.
    const searchTerms = normalizeText(values.join(' ')).split(/\s+/).filter(Boolean);
    return (product) => searchTerms.every((term) => getSearchText(product).includes(term));
  },
  department_code_eq: (codes) => (product) => codes.includes(product.department),
  // Compares the whole category path, so the code of a parent category also finds products in its
  // subcategories.
  category_code_eq: (codes) => (product) =>
    getCategoryPath(product.category).some((code) => codes.includes(code)),
  brand_code_eq: (codes) => (product) => product.brands.some(({ code }) => codes.includes(code)),
  color_master_code_eq: (codes, shop) => (_, sku) =>
    codes.includes(shop.index.colorOptionById.get(sku.colorOptionId)?.code ?? ''),
  size_master_code_eq: (codes) => (_, sku) => codes.includes(sku.sizeCode),
  label_master_code_eq: (codes) => createLabelFilter(labels.filter(({ code }) => codes.includes(code))),
  active_custom_label_code_eq: (codes) =>
    createLabelFilter(labels.filter(({ code }) => codes.includes(code))),
  // Query values are strings, so the numeric-looking ids must be converted before the comparison.
  active_custom_label_ids: (ids) => createLabelFilter(labels.filter(({ id }) => ids.includes(String(id)))),
  product_group_code_eq: (codes) =>
    createProductGroupFilter(productGroups.filter(({ code }) => codes.includes(code))),
  product_group_id: (ids) =>
    createProductGroupFilter(productGroups.filter(({ id }) => ids.includes(String(id)))),
  product_group_ids: (ids) =>
    createProductGroupFilter(productGroups.filter(({ id }) => ids.includes(String(id)))),
};

/**
 * Functions that create a menu filter, by parameter name. The filters exclude SKUs that are not on the
 * requested menus. In requests for departments and categories, the parameter names start with "skus|".
 */
const menuFilterFactories: Record<string, (values: string[]) => SkuFilter> = {
  // Works as an exclusion: one requested value in the SKU's menuNotFilter list is enough to drop
  // the SKU.
  meta_menu_not_filter_not_exist_any: (values) => (_, sku) =>
    !sku.menuNotFilter.some((value) => values.includes(value)),
  meta_menu_code_filter_exist_any: (values) => (_, sku) =>
    sku.menuCodeFilter.some((value) => values.includes(value)),
};

/**
 * Parameters that request specific products or SKUs. Requests with one of these parameters also return
 * products that the current channel doesn't sell.
 */
const identifierParams = ['id', 'product_code_eq', 'code_eq', 'color_option_code_eq'];

/**
 * Returns whether the request has product filters. Ignores `code_eq`, the menu filters and `ignoredParams`.
 */
export const hasProductFilters = (req: ShopRequest, ignoredParams: string[] = []) =>
  Object.keys(filterFactories).some((key) => !ignoredParams.includes(key) && req.getParams(key).length > 0);

interface SkuMatchOptions {
  /** Parameters that must not filter the SKUs, because they have a different meaning in this request. */
  ignoredParams?: string[];
}

/** Returns the SKUs that match the request's filters, in catalogue order. */
export function getMatchingSkus(req: ShopRequest, { ignoredParams = [] }: SkuMatchOptions = {}): Sku[] {
  const { shop } = req;
  const activeFilters: SkuFilter[] = [];
  for (const [key, createFilter] of Object.entries(filterFactories)) {
    // An ignored parameter is treated as if the request didn't contain it.
    const values = ignoredParams.includes(key) ? [] : req.getParams(key);
    if (values.length) activeFilters.push(createFilter(values, shop));
  }
  for (const [key, createFilter] of Object.entries(menuFilterFactories)) {
    // Values under both spellings of the name are merged into one filter, so a SKU is tested
    // against all of them at once.
    const values = [...req.getParams(key), ...req.getParams(`skus|${key}`)];
    if (values.length) activeFilters.push(createFilter(values));
  }
  // Handled apart from filterFactories because its meaning depends on the request, and so that
  // hasProductFilters doesn't count it.
  const codes = ignoredParams.includes('code_eq') ? [] : req.getParams('code_eq');
  if (codes.length) activeFilters.push((_, sku) => codes.includes(sku.code));
  // An ignored parameter doesn't count as an identifier. A brand request with code_eq therefore
  // stays limited to the channel.
  if (!identifierParams.some((key) => !ignoredParams.includes(key) && req.getParams(key).length)) {
    // An unknown channel has no departments, so no product passes the filter below.
    const departments = shop.channels.find(({ code }) => code === req.channel)?.departments ?? [];
    // The membership channel is matched by product code, the other channels by department.
    activeFilters.push(
      req.channel === membershipChannelCode
        ? ({ code }) => code === 'membership'
        : ({ department }) => departments.includes(department),
    );
  }
  // Filters are combined with AND, while the values within one parameter are usually alternatives.
  // Inactive SKUs are left out even if the request names them by id.
  return shop.skus.filter((sku) => {
    const product = shop.index.productById.get(sku.productId);
    return sku.active && product !== undefined && activeFilters.every((matches) => matches(product, sku));
  });
}

/**
 * Sorts a copy, because Array.sort changes the array it is called on. With a missing or unknown
 * sort_by, the given array itself is returned in its existing order.
 */
export function sortSkus(req: ShopRequest, skus: Sku[]): Sku[] {
  const { shop } = req;
  const sortBy = req.getParam('sort_by');
  const getProductName = (sku: Sku) => req.translate(shop.index.productById.get(sku.productId)?.title ?? '');
  // A higher product id counts as newer. Within a product, SKUs keep ascending ids: product 9 with
  // SKUs 31 and 32 comes before product 8.
  if (sortBy === 'newest')
    return [...skus].sort((sku, other) => other.productId - sku.productId || sku.id - other.id);
  // The sort is stable, so SKUs with equal prices keep their previous order.
  if (sortBy === 'price_asc')
    return [...skus].sort((sku, other) => getSkuPrice(shop, sku) - getSkuPrice(shop, other));
  if (sortBy === 'price_desc')
    return [...skus].sort((sku, other) => getSkuPrice(shop, other) - getSkuPrice(shop, sku));
  if (sortBy === 'name')
    return [...skus].sort((sku, other) =>
      getProductName(sku).localeCompare(getProductName(other), req.locale),
    );
  if (sortBy === 'product_group') {
    // The position in this joined list is the sort key. A product in several groups takes its
    // first position, and a product in no group gets -1 and comes first.
    const codes = productGroups.flatMap(({ productCodes }) => productCodes);
    const getGroupIndex = ({ productId }: Sku) =>
      codes.indexOf(shop.index.productById.get(productId)?.code ?? '');
    return [...skus].sort((sku, other) => getGroupIndex(sku) - getGroupIndex(other));
  }
  return skus;
}

/** Keeps only the first SKU in stock of each product. If the product is sold out, keeps its first SKU. */
export function dedupeByProduct(skus: Sku[]) {
  const skuByProduct = new Map<number, Sku>();
  for (const sku of skus) {
    const keptSku = skuByProduct.get(sku.productId);
    // Replaces the kept SKU at most once, when it is sold out and a later one is in stock. For
    // sold out, in stock, in stock, the second is kept.
    if (!keptSku || (!isInStock(keptSku) && isInStock(sku))) skuByProduct.set(sku.productId, sku);
  }
  // Filters the original list, so a kept SKU stays at its own position and doesn't move to that of
  // the product's first SKU.
  return skus.filter((sku) => skuByProduct.get(sku.productId) === sku);
}
