import type { Sku } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { joined } from '../builders/build';
import * as build from '../builders/products';
import { type Arguments, endpoint, type Id, withoutNulls } from '../endpoint';
import { withMenuCodes } from '../params';
import { withColorOption } from '../sku';
import { wholeList } from '../whole-list';

export const fetchProducts = endpoint('fetchProducts', {
  lists: 'skus',
  builders: {
    default: build.fetchProductsParams,
    quickSearch: build.fetchProductsQuickSearchParams,
    couponAutoAssignItem: build.fetchProductsForCouponAutoAssignItemParams,
  },
  request: async ({ includes, filters = {}, page = 1, ...query }: Arguments) => {
    const complete = await withMenuCodes(filters);
    return {
      path: ['skus'],
      query: { includes: joined(includes), page, ...complete, ...query },
      keep: { filters: complete },
    };
  },
  refine: (skus, { distinct }) => {
    const enableSwatches =
      distinct === 'p' && SystemSettingService.getThemeConfig('enablePlpSwatch') === true;
    return skus.map((sku) => ({ ...withColorOption(sku), enableSwatches }));
  },
});

export const fetchProductsCount = endpoint('fetchProductsCount', {
  builders: build.fetchProductsCountParams,
  request: async ({ filters = {}, ...query }: Arguments) => ({
    path: ['skus'],
    query: { ...(await withMenuCodes(filters)), ...query },
    cache: true,
  }),
  expects: (data) => typeof data?.skusPagination?.totalCount === 'number',
  read: (reply): { count: number } => ({ count: reply.data.skusPagination.totalCount }),
});

export const fetchProduct = endpoint('fetchProduct', {
  gives: 'product',
  builders: build.fetchProductParams,
  request: ({ id, includes, ...query }: Arguments & { id: Id }) => ({
    path: ['products', { id }],
    query: { includes: joined(includes), ...query },
    cache: true,
  }),
});

export const fetchProductsByProductCode = endpoint('fetchProductsByProductCode', {
  lists: 'skus',
  builders: {
    default: build.fetchProductsByProductCodeParams,
    membership: build.fetchProductsByProductCodeForMembershipParams,
    siblings: build.fetchProductsByProductCodeForSiblingsParams,
    siblingsPrice: build.fetchProductsByProductCodeForSiblingsPriceParams,
  },
  request: ({
    code,
    type,
    includes,
    includeGroups: _,
    page = 1,
    pageSize = 25,
    ...query
  }: Arguments & { code: Id | string[] }) => ({
    path: ['skus'],
    required: [{ code }],
    type,
    query: { page, pageSize, includes: joined(includes), pageCountless: true, productCodeEq: code, ...query },
    cache: true,
  }),
});

export const fetchSkusById = endpoint('fetchSkusById', {
  lists: 'skus',
  builders: build.fetchSkusByIdParams,
  request: ({
    id,
    type,
    includes,
    page = 1,
    pageSize = 50,
    ...query
  }: Arguments & { id: Id | readonly Id[] }) => ({
    path: ['skus'],
    required: [{ id }],
    type,
    query: { id: joined(id), includes: joined(includes), page, pageSize, pageCountless: true, ...query },
  }),
});

export const fetchSkusByIdAll = wholeList('skus', fetchSkusById);

export const fetchProductByProductCode = endpoint('fetchProductByProductCode', {
  request: ({ code }: { code: Id }) => ({
    path: ['skus'],
    query: { includes: 'skus.product,products.color_options', c: 'code', qa: '~*', q: code, pageSize: 1 },
  }),
  expects: (data) => Array.isArray(data?.skus),
  read: (reply): { sku?: Sku } => ({ sku: withoutNulls(reply.data.skus)[0] }),
});

export const fetchProductByUpcCode = endpoint('fetchProductByUpcCode', {
  gives: 'sku',
  request: ({ code }: { code: Id }) => ({ path: ['skus/by_upc_code', { code }] }),
});
