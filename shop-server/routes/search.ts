import { labels, productGroups } from '../seed/labels';
import { membershipChannel } from '../seed/reference';
import { pathOf } from '../seed/taxonomy';
import type { Product, Sku } from '../state/catalogue';
import type { Shop } from '../state/shop';
import { priceOf } from '../views/catalogue';
import type { ShopRequest } from '../wire/shop-request';
import { toSimplified, toSimplifiedCharacters } from '../wire/simplified';
import { translate } from '../wire/text';

type Test = (product: Product, sku: Sku) => boolean;

const folded = (text: string) =>
  toSimplifiedCharacters(text)
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();

const searchText = new WeakMap<Product, string>();

/** All languages, so that a word is found whatever the customer reads in. */
function textOf(product: Product) {
  let text = searchText.get(product);
  if (text === undefined) {
    const { title, code, detailsPlainText, brands } = product;
    const said = [title, detailsPlainText].flatMap((part) => [
      translate(part, false),
      translate(part, true),
      toSimplified(translate(part, true)),
    ]);
    text = folded([code, ...said, ...brands.map(({ name }) => name)].join(' '));
    searchText.set(product, text);
  }
  return text;
}

const groupTest = (groups: typeof productGroups): Test => {
  const codes = new Set(groups.flatMap(({ products }) => products));
  return ({ code }) => codes.has(code);
};

const labelTest = (known: typeof labels): Test => {
  const codes = known.map(({ code }) => code);
  return (product) => product.labels.some((code) => codes.includes(code));
};

/** Each filter that narrows the catalogue, made from its values. */
const filters: Record<string, (values: string[], shop: Shop) => Test> = {
  id: (values) => {
    const ids = new Set(values.flatMap((value) => value.split(',')));
    return (_, sku) => ids.has(String(sku.id));
  },
  product_code_eq: (codes) => (product) => codes.includes(product.code),
  color_option_code_eq: (codes, shop) => (_, sku) =>
    codes.includes(shop.index.colorOption.get(sku.colorOptionId)?.code ?? ''),
  q: (values) => {
    const words = folded(values.join(' ')).split(/\s+/).filter(Boolean);
    return (product) => words.every((word) => textOf(product).includes(word));
  },
  department_code_eq: (codes) => (product) => codes.includes(product.department),
  category_code_eq: (codes) => (product) => pathOf(product.category).some((code) => codes.includes(code)),
  brand_code_eq: (codes) => (product) => product.brands.some(({ code }) => codes.includes(code)),
  color_master_code_eq: (codes, shop) => (_, sku) =>
    codes.includes(shop.index.colorOption.get(sku.colorOptionId)?.code ?? ''),
  size_master_code_eq: (codes) => (_, sku) => codes.includes(sku.sizeCode),
  label_master_code_eq: (codes) => labelTest(labels.filter(({ code }) => codes.includes(code))),
  active_custom_label_code_eq: (codes) => labelTest(labels.filter(({ code }) => codes.includes(code))),
  active_custom_label_ids: (ids) => labelTest(labels.filter(({ id }) => ids.includes(String(id)))),
  product_group_code_eq: (codes) => groupTest(productGroups.filter(({ code }) => codes.includes(code))),
  product_group_id: (ids) => groupTest(productGroups.filter(({ id }) => ids.includes(String(id)))),
  product_group_ids: (ids) => groupTest(productGroups.filter(({ id }) => ids.includes(String(id)))),
};

/** What a menu leaves out; departments and categories ask with "skus|" in front. */
const menuFilters: Record<string, (values: string[]) => Test> = {
  meta_menu_not_filter_not_exist_any: (values) => (_, sku) =>
    !sku.menuNotFilter.some((value) => values.includes(value)),
  meta_menu_code_filter_exist_any: (values) => (_, sku) =>
    sku.menuCodeFilter.some((value) => values.includes(value)),
};

/** A customer who names a record gets it, wherever it is sold. */
const anywhere = ['id', 'product_code_eq', 'code_eq', 'color_option_code_eq'];

export const isNarrowed = (req: ShopRequest, without: string[] = []) =>
  Object.keys(filters).some((key) => !without.includes(key) && req.getParams(key).length > 0);

interface Options {
  /** Filters that mean something else in this request. */
  without?: string[];
}

/** The skus that fit, in the catalogue's order. */
export function matchingSkus(req: ShopRequest, { without = [] }: Options = {}): Sku[] {
  const { shop } = req;
  const tests: Test[] = [];
  for (const [key, make] of Object.entries(filters)) {
    const values = without.includes(key) ? [] : req.getParams(key);
    if (values.length) tests.push(make(values, shop));
  }
  for (const [key, make] of Object.entries(menuFilters)) {
    const values = [...req.getParams(key), ...req.getParams(`skus|${key}`)];
    if (values.length) tests.push(make(values));
  }
  const codes = without.includes('code_eq') ? [] : req.getParams('code_eq');
  if (codes.length) tests.push((_, sku) => codes.includes(sku.code));
  if (!anywhere.some((key) => !without.includes(key) && req.getParams(key).length)) {
    const departments = shop.channels.find(({ code }) => code === req.channel)?.departments ?? [];
    tests.push(
      req.channel === membershipChannel
        ? ({ code }) => code === 'membership'
        : ({ department }) => departments.includes(department),
    );
  }
  return shop.skus.filter((sku) => {
    const product = shop.index.product.get(sku.productId);
    return sku.active && product !== undefined && tests.every((test) => test(product, sku));
  });
}

export function sorted(req: ShopRequest, skus: Sku[]): Sku[] {
  const { shop } = req;
  const order = req.getParam('sort_by');
  const nameOf = (sku: Sku) => req.translate(shop.index.product.get(sku.productId)?.title ?? '');
  if (order === 'newest')
    return [...skus].sort((one, other) => other.productId - one.productId || one.id - other.id);
  if (order === 'price_asc') return [...skus].sort((one, other) => priceOf(shop, one) - priceOf(shop, other));
  if (order === 'price_desc')
    return [...skus].sort((one, other) => priceOf(shop, other) - priceOf(shop, one));
  if (order === 'name')
    return [...skus].sort((one, other) => nameOf(one).localeCompare(nameOf(other), req.locale));
  if (order === 'product_group') {
    const codes = productGroups.flatMap(({ products }) => products);
    const place = ({ productId }: Sku) => codes.indexOf(shop.index.product.get(productId)?.code ?? '');
    return [...skus].sort((one, other) => place(one) - place(other));
  }
  return skus;
}

/** One sku for each product: the first. */
export function firstOfProduct(skus: Sku[]) {
  const seen = new Set<number>();
  return skus.filter(({ productId }) => !seen.has(productId) && seen.add(productId));
}
