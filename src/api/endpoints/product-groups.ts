import type { Sku } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { joinWithCommas } from '../builders/build';
import * as build from '../builders/products';
import { type Arguments, endpoint, type Id, type PagedList } from '../endpoint';
import type { RequestScope } from '../scope';
import { addColorOption } from '../sku';

export const fetchProductGroup = endpoint('fetchProductGroup', {
  recordKey: 'productGroup',
  request: ({ id }: { id: Id }) => ({ path: ['product_groups', { id }] }),
});

export const fetchProductGroupByCode = endpoint('fetchProductGroupByCode', {
  recordKey: 'productGroup',
  request: ({ code }: { code: Id }) => ({ path: ['product_groups/by_code', { code }] }),
});

const lines = (page: number, stock: string) => ({
  includes: joinWithCommas([
    'sku',
    'skus.active_custom_labels',
    'skus.price_details',
    'skus.product',
    stock,
    'skus.color_option',
    'color_options',
    'color_options.favourite',
  ]),
  pageSize: SystemSettingService.get('product_groups.page_size') || 4,
  page,
});

export const fetchProductGroupLines = endpoint('fetchProductGroupLines', {
  listKey: 'productGroupLines',
  request: ({ id, page = 1 }: { id: Id; page?: number }) => ({
    path: ['product_groups', { id }, 'product_group_lines'],
    query: lines(page, 'color_options.stock_level'),
  }),
});

export const fetchProductGroupLinesByCode = endpoint('fetchProductGroupLinesByCode', {
  listKey: 'productGroupLines',
  request: ({ code, page = 1 }: { code: Id; page?: number }) => ({
    path: ['product_groups/by_code', { code }, 'product_group_lines'],
    query: lines(page, 'skus.stock_level'),
  }),
});

const fetchSkusInGroupOrder = endpoint('fetchProductGroupBySku', {
  listKey: 'skus',
  builders: { default: build.fetchProductsParams, quickSearch: build.fetchProductsQuickSearchParams },
  request: ({ includes, filters, page = 1, ...query }: Arguments) => ({
    path: ['skus'],
    query: { includes: joinWithCommas(includes), sortBy: 'product_group', page, ...filters, ...query },
  }),
  transformItems: (skus) => skus.map(addColorOption),
});

interface Row {
  /** The row's place in the group, from 0. */
  id: number;
  sku: Sku;
}

type Rows = Omit<PagedList<'skus', Row>, 'next' | 'all'> & { next: (() => Promise<Rows>) | null };

/** The products of a group in its own order, one sku each. */
export async function fetchProductGroupBySku(args?: Arguments, scope?: RequestScope): Promise<Rows> {
  return numbered(await fetchSkusInGroupOrder(args, scope), 0);
}

function numbered({ skus, next, all: _, ...page }: PagedList<'skus', Sku>, from: number): Rows {
  return {
    ...page,
    skus: skus.map((sku, index) => ({ id: from + index, sku })),
    next: next && (async () => numbered(await next(), from + skus.length)),
  };
}
