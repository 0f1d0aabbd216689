/*
 * Builds the queries for product searches, product pages and SKU lookups. Searches put their
 * conditions into a nested `filters` object, which combines defaults, the caller's filters and the
 * settings. Lookups instead merge a base list of includes with optional groups that the caller
 * names. Nearly all of this is evaluated for each request, because the store and the menu filter
 * can change with the order method.
 */
import { SystemSettingService } from '@/core/settings';
import type { Query } from '../client';
import type { Arguments } from '../endpoint';
import { ApiParamsService } from '../params';
import { createParamsBuilder, getConfiguredQuery } from './build';

/**
 * These functions are called without their object, so they must not rely on `this`.
 */
const { getInventoryStoreCodeEqParam, getMetaMenuFilterParams } = ApiParamsService;

const PRODUCT_LIST_INCLUDES = [
  'checkout_settings',
  'meta',
  'product',
  'products.brands',
  'products.price_details',
  'products.color_option_variant_type',
  'products.color_options',
  'products.stock_level',
  'products.color_option_ids',
  'products.active_custom_labels',
  'products.product_addon_ids',
  'products.product_detail_attributes',
  'products.meta',
  'color_option_ids',
  'color_options.active_custom_labels',
  'color_options.stock_level',
  'color_options.favourite',
  'color_options.images',
  'color_options.price_details',
];

/**
 * Contains no prices or stock levels. Those belong to the "nocache" group, so a response with only
 * these values can be cached.
 */
const PRODUCT_INCLUDES = [
  'brands',
  'color_options',
  'color_options.images',
  'color_options.meta',
  'details_without_tags',
  'meta',
  'product_detail_attributes',
  'share_details',
  'size_options',
  'skus',
  'skus.checkout_settings',
  'skus.color_option_id',
  'color_option_variant_type',
  'size_option_variant_type',
  'skus.size_option_id',
];

/**
 * Maps each include group to its `includes` values. Responses with the "nocache" group are never cached,
 * because prices and stock levels change often.
 */
const PRODUCT_INCLUDE_GROUPS = {
  reviews: ['reviews_summary'],
  addons: [
    'addons.color_options',
    'addons.nested_product_addons',
    'addons.skus',
    'product_addon_ids',
    'product_addons',
    'product_addons.addons',
    'product_addons.meta',
  ],
  nocache: [
    'addons.price_details',
    'color_options.active_custom_labels',
    'color_options.favourite',
    'color_options.price_details',
    'skus.price_details',
    'skus.stock_level',
  ],
};

const SIBLING_INCLUDES = [
  'skus.checkout_settings',
  'skus.color_option_id',
  'skus.product',
  'skus.meta',
  'products.color_options',
  'products.product_addons',
  'products.meta',
  'product_addons.meta',
  'product_addons.addons',
  'addons.color_options',
  'addons.nested_product_addons',
  'addons.skus',
];

/**
 * Keeps prices and stock levels out of the base list, as for single products.
 */
const SIBLING_INCLUDE_GROUPS = {
  nocache: ['addons.price_details', 'skus.price_details', 'skus.stock_level'],
};

const SKU_INCLUDE_GROUPS = {
  price: ['price_details'],
  color_option: [
    'color_option',
    'color_option_id',
    'color_options.active_custom_labels',
    'color_options.favourite',
    'color_options.price_details',
  ],
  size_option: ['size_option', 'size_option_id'],
};

/** Merges the base includes with the requested groups and the caller's own includes. Removes duplicates. */
function mergeIncludes(baseIncludes: string[], includeGroups: Record<string, string[]>, args: Arguments) {
  // Accepts a single group name, an array of names or nothing.
  const requestedGroups = [args.includeGroups ?? []].flat();
  // Goes through the known groups, not the requested ones. Unknown names are therefore ignored,
  // and the order of the result doesn't depend on the order in which the caller names the groups.
  const groupIncludes = Object.keys(includeGroups).flatMap((name) =>
    requestedGroups.includes(name) ? includeGroups[name]! : [],
  );
  // The set keeps the first occurrence of each name, so the base includes stay in front.
  return [...new Set([...baseIncludes, ...groupIncludes, ...[args.includes ?? []].flat()])];
}

/**
 * `mergeIncludes` has already worked these into the result. If they weren't consumed, the raw
 * arguments would be merged over it again.
 */
const INCLUDE_ARGUMENTS = ['includes', 'includeGroups'];

/** Returns the search filters. The caller's filters override the defaults, and the settings override both. */
function getSearchFilters({ filters = {}, ...args }: Arguments, defaults: Query): Query {
  // Later spreads win. With a default `pageSize` of 8 and a caller's filter of 20, the result is
  // 20, unless the settings contain their own `pageSize`. Placeholders can be filled from filters
  // and from other arguments, and an argument wins over a filter with the same name.
  return {
    ...defaults,
    ...filters,
    ...getConfiguredQuery('skus.index.product_search', { ...filters, ...args }),
  };
}

const getOrderMethodParams = () => ({ ...getInventoryStoreCodeEqParam(), ...getMetaMenuFilterParams() });

/**
 * `filters` is consumed because the nested object already contains it, with the settings on top.
 * Merging the raw filters again would let them override the settings. A filter on
 * `colorMasterCode` requests the matching colour option instead of the product's default one.
 */
export const fetchProductsParams = createParamsBuilder(
  (args) => ({
    includes: [
      ...PRODUCT_LIST_INCLUDES,
      args.filters?.colorMasterCode ? 'color_option' : 'products.default_color_option',
    ],
    ...getOrderMethodParams(),
    filters: getSearchFilters(args, { distinct: 'p', pageSize: 8, pageCountless: true }),
  }),
  ['filters'],
);

/**
 * The page size is read from the settings for each request, with 10 as the fallback.
 */
const createQuickSearchParamsBuilder = (includes: string[]) =>
  createParamsBuilder(
    (args) => ({
      includes,
      ...getOrderMethodParams(),
      filters: getSearchFilters(args, {
        distinct: 'p',
        pageSize: SystemSettingService.get('search.quick_search.page_size', 10),
        pageCountless: false,
      }),
    }),
    ['filters'],
  );

export const fetchProductsQuickSearchParams = createQuickSearchParamsBuilder([
  'skus.meta',
  'product',
  'products.price_details',
  'products.meta',
  'color_option',
  'products.brands',
]);

export const fetchProductsForCouponAutoAssignItemParams = createQuickSearchParamsBuilder([
  'product',
  'color_option',
]);

/**
 * `pageSize` is set after the search filters, so neither the caller's filters nor the settings can
 * change it. Even with a filter of 20, only one record is requested, since the count is what
 * matters.
 */
export const fetchProductsCountParams = createParamsBuilder(
  (args) => ({
    ...getOrderMethodParams(),
    filters: { ...getSearchFilters(args, { distinct: 'p', pageCountless: false }), pageSize: 1 },
  }),
  ['filters'],
);

/**
 * Unlike in the searches, the filters are spread at the top level. The store and menu parameters
 * follow, so they win over a filter with the same name.
 */
export const fetchProductParams = createParamsBuilder(
  (args) => ({
    includes: mergeIncludes(PRODUCT_INCLUDES, PRODUCT_INCLUDE_GROUPS, args),
    ...args.filters,
    ...getInventoryStoreCodeEqParam(),
    ...getMetaMenuFilterParams({ prefix: 'skus' }),
  }),
  [...INCLUDE_ARGUMENTS, 'filters'],
);

export const fetchProductsByProductCodeParams = createParamsBuilder(() => ({
  includes: ['skus.meta', 'skus.price_details'],
  type: 'orderMethod',
  ...getInventoryStoreCodeEqParam(),
}));

/**
 * Differs from the builder above in `type`, which is "membership" here, and in its explicit page
 * size.
 */
export const fetchProductsByProductCodeForMembershipParams = createParamsBuilder(() => ({
  includes: ['product', 'skus.color_option', 'skus.meta', 'skus.price_details'],
  pageSize: 100,
  type: 'membership',
  ...getInventoryStoreCodeEqParam(),
}));

export const fetchProductsByProductCodeForSiblingsParams = createParamsBuilder(
  (args) => ({
    pageSize: 99,
    includes: mergeIncludes(SIBLING_INCLUDES, SIBLING_INCLUDE_GROUPS, args),
    type: 'orderMethod',
    ...getInventoryStoreCodeEqParam(),
  }),
  INCLUDE_ARGUMENTS,
);

/**
 * Passes no groups, so `includeGroups` has no effect here, while the caller's own `includes` are
 * still added.
 */
export const fetchProductsByProductCodeForSiblingsPriceParams = createParamsBuilder(
  (args) => ({
    pageSize: 99,
    includes: mergeIncludes(['skus.meta', 'skus.price_details', 'skus.product'], {}, args),
    type: 'orderMethod',
    ...getInventoryStoreCodeEqParam(),
  }),
  INCLUDE_ARGUMENTS,
);

/**
 * For example, the group "price" adds "price_details" to the three base includes. Stock levels are
 * always part of the base here, so no group is needed for them.
 */
export const fetchSkusByIdParams = createParamsBuilder(
  (args) => ({
    includes: mergeIncludes(['checkout_settings', 'meta', 'stock_level'], SKU_INCLUDE_GROUPS, args),
    type: 'orderMethod',
    ...getInventoryStoreCodeEqParam(),
  }),
  INCLUDE_ARGUMENTS,
);
