/*
 * Fetches SKUs and products: in filtered pages, by ID, by product code or by UPC code, and as a
 * plain count. Most of the lookups share the `skus` path and differ only in their query. The
 * filtered list and the count both pass their filters through `addMenuCodes` before the query is
 * built, so they must keep doing this in the same way for the count to match the list.
 */
import type { Sku } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { joinWithCommas } from '../builders/build';
import * as build from '../builders/products';
import { createFetchAll } from '../create-fetch-all';
import { type Arguments, createEndpoint, type Id, removeNulls } from '../endpoint';
import { addMenuCodes } from '../params';
import { addDefaultColorOption } from '../sku';

export const fetchProducts = createEndpoint('fetchProducts', {
  listKey: 'skus',
  builders: {
    default: build.fetchProductsParams,
    quickSearch: build.fetchProductsQuickSearchParams,
    couponAutoAssignItem: build.fetchProductsForCouponAutoAssignItemParams,
  },
  request: async ({ includes, filters = {}, page = 1, ...query }: Arguments) => {
    // The completed filters go both into this query and into `nextPageArguments`, as the filters
    // for the following page.
    const allFilters = await addMenuCodes(filters);
    return {
      path: ['skus'],
      query: { includes: joinWithCommas(includes), page, ...allFilters, ...query },
      nextPageArguments: { filters: allFilters },
    };
  },
  // Swatches need both a `distinct` of 'p' and a theme setting that is exactly true; a string such
  // as 'true' doesn't enable them. The flag is determined once per page, so its SKUs all get the
  // same value.
  transformItems: (skus, { distinct }) => {
    const enableSwatches =
      distinct === 'p' && SystemSettingService.getThemeConfig('enablePlpSwatch') === true;
    return skus.map((sku) => ({ ...addDefaultColorOption(sku), enableSwatches }));
  },
});

export const fetchProductsCount = createEndpoint('fetchProductsCount', {
  builders: build.fetchProductsCountParams,
  request: async ({ filters = {}, ...query }: Arguments) => ({
    path: ['skus'],
    query: { ...(await addMenuCodes(filters)), ...query },
    cache: true,
  }),
  // Tests the type rather than the truthiness, so that a total of 0 is a valid count and not an
  // error.
  isDataValid: (data) => typeof data?.skusPagination?.totalCount === 'number',
  parseResponse: (response): { count: number } => ({ count: response.data.skusPagination.totalCount }),
});

export const fetchProduct = createEndpoint('fetchProduct', {
  recordKey: 'product',
  builders: build.fetchProductParams,
  request: ({ id, includes, ...query }: Arguments & { id: Id }) => ({
    path: ['products', { id }],
    query: { includes: joinWithCommas(includes), ...query },
    cache: true,
  }),
});

export const fetchProductsByProductCode = createEndpoint('fetchProductsByProductCode', {
  listKey: 'skus',
  builders: {
    default: build.fetchProductsByProductCodeParams,
    membership: build.fetchProductsByProductCodeForMembershipParams,
    siblings: build.fetchProductsByProductCodeForSiblingsParams,
    siblingsPrice: build.fetchProductsByProductCodeForSiblingsPriceParams,
  },
  // `includeGroups` is taken out of the arguments so that it isn't sent as a query parameter. The
  // remaining arguments are spread last and can replace `pageCountless` or `productCodeEq`.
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
    query: {
      page,
      pageSize,
      includes: joinWithCommas(includes),
      pageCountless: true,
      productCodeEq: code,
      ...query,
    },
    cache: true,
  }),
});

export const fetchSkusById = createEndpoint('fetchSkusById', {
  listKey: 'skus',
  builders: build.fetchSkusByIdParams,
  // Accepts a single ID or a list, which is sent as one parameter: [3, 4] becomes '3,4'.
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
    query: {
      id: joinWithCommas(id),
      includes: joinWithCommas(includes),
      page,
      pageSize,
      pageCountless: true,
      ...query,
    },
  }),
});

/**
 * With the default page size of 50, a longer list of IDs can span several pages. This variant is
 * for callers that need the whole list.
 */
export const fetchSkusByIdAll = createFetchAll('skus', fetchSkusById);

export const fetchProductByProductCode = createEndpoint('fetchProductByProductCode', {
  request: ({ code }: { code: Id }) => ({
    path: ['skus'],
    query: { includes: 'skus.product,products.color_options', c: 'code', qa: '~*', q: code, pageSize: 1 },
  }),
  isDataValid: (data) => Array.isArray(data?.skus),
  // An empty list is valid and gives an undefined `sku`, so callers must handle a code without a
  // match. Nulls are removed first, so a null entry is never returned as the SKU.
  parseResponse: (response): { sku?: Sku } => ({ sku: removeNulls(response.data.skus)[0] }),
});

export const fetchProductByUpcCode = createEndpoint('fetchProductByUpcCode', {
  recordKey: 'sku',
  request: ({ code }: { code: Id }) => ({ path: ['skus/by_upc_code', { code }] }),
});
