/*
 * Fetches product groups, their lines and their SKUs. Groups and lines can be looked up by ID or
 * by code, and both line requests share one query that differs only in the record whose stock
 * level is included. The SKUs of a group arrive in pages, and `addPositions` turns them into rows
 * whose numbers continue from page to page.
 */
import type { Sku } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { joinWithCommas } from '../builders/build';
import * as build from '../builders/products';
import { type Arguments, createEndpoint, type Id, type PagedList } from '../endpoint';
import type { RequestScope } from '../scope';
import { addDefaultColorOption } from '../sku';

export const fetchProductGroup = createEndpoint('fetchProductGroup', {
  recordKey: 'productGroup',
  request: ({ id }: { id: Id }) => ({ path: ['product_groups', { id }] }),
});

export const fetchProductGroupByCode = createEndpoint('fetchProductGroupByCode', {
  recordKey: 'productGroup',
  request: ({ code }: { code: Id }) => ({ path: ['product_groups/by_code', { code }] }),
});

/**
 * Because of `||`, a configured page size of 0 falls back to 4 just like a missing one.
 */
const buildGroupLinesQuery = (page: number, stockInclude: string) => ({
  includes: joinWithCommas([
    'sku',
    'skus.active_custom_labels',
    'skus.price_details',
    'skus.product',
    stockInclude,
    'skus.color_option',
    'color_options',
    'color_options.favourite',
  ]),
  pageSize: SystemSettingService.get('product_groups.page_size') || 4,
  page,
});

export const fetchProductGroupLines = createEndpoint('fetchProductGroupLines', {
  listKey: 'productGroupLines',
  request: ({ id, page = 1 }: { id: Id; page?: number }) => ({
    path: ['product_groups', { id }, 'product_group_lines'],
    query: buildGroupLinesQuery(page, 'color_options.stock_level'),
  }),
});

export const fetchProductGroupLinesByCode = createEndpoint('fetchProductGroupLinesByCode', {
  listKey: 'productGroupLines',
  request: ({ code, page = 1 }: { code: Id; page?: number }) => ({
    path: ['product_groups/by_code', { code }, 'product_group_lines'],
    query: buildGroupLinesQuery(page, 'skus.stock_level'),
  }),
});

const fetchGroupSkus = createEndpoint('fetchProductGroupBySku', {
  listKey: 'skus',
  builders: { default: build.fetchProductsParams, quickSearch: build.fetchProductsQuickSearchParams },
  // Later spreads win: a filter can replace `sortBy` or `page`, and the remaining arguments can
  // replace a filter of the same name.
  request: ({ includes, filters, page = 1, ...query }: Arguments) => ({
    path: ['skus'],
    query: { includes: joinWithCommas(includes), sortBy: 'product_group', page, ...filters, ...query },
  }),
  transformItems: (skus) => skus.map(addDefaultColorOption),
});

interface ProductGroupRow {
  /** Zero-based position in the group. */
  id: number;
  sku: Sku;
}

/**
 * `next` is redefined because the following pages must contain numbered rows too, not plain SKUs.
 * `all` is left out because `addPositions` removes it from the page.
 */
type ProductGroupPage = Omit<PagedList<'skus', ProductGroupRow>, 'next' | 'all'> & {
  next: (() => Promise<ProductGroupPage>) | null;
};

/** Fetches one SKU for each product of a group, in the group's sort order. */
export async function fetchProductGroupBySku(
  args?: Arguments,
  scope?: RequestScope,
): Promise<ProductGroupPage> {
  return addPositions(await fetchGroupSkus(args, scope), 0);
}

/**
 * Wraps `next` recursively, so that each page starts where the previous one ended. If the first
 * page has 25 SKUs, its rows get the IDs 0 to 24 and the second page starts at 25. The offset
 * grows by the number of SKUs received, not by the requested page size, so a short page leaves no
 * gap. A null `next` stays null and ends the chain.
 */
function addPositions(
  { skus, next, all: _, ...page }: PagedList<'skus', Sku>,
  firstPosition: number,
): ProductGroupPage {
  return {
    ...page,
    skus: skus.map((sku, index) => ({ id: firstPosition + index, sku })),
    next: next && (async () => addPositions(await next(), firstPosition + skus.length)),
  };
}
