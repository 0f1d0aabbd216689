/*
 * Builds the requests for the lists that menus and product filters use, from departments to meta
 * definitions. Each query is merged from defaults, the caller's filters and, for some lists,
 * parameters from the settings, and later spreads replace earlier ones. Departments and categories
 * first wait for `addMenuCodes`, then pass the completed filters on to the next page. Several
 * lists also have a variant made with `createFetchAll`.
 */
import type { SystemSetting } from '@/core/records';
import { getQueryFromSettings, joinWithCommas } from '../builders/build';
import * as build from '../builders/taxonomy';
import type { Query } from '../client';
import { createFetchAll } from '../create-fetch-all';
import { type Arguments, createEndpoint } from '../endpoint';
import { ApiParamsService, addMenuCodes } from '../params';

/** Limits departments and categories to those with active products. */
const ACTIVE_PRODUCTS_FILTER = { skuActive: true, 'skus|product_type_eq': 'product' };
/** Adds the prefix `skus` to filter names, so that departments and categories are filtered by their SKUs. */
const SKU_PREFIX_OPTIONS = { prefix: 'skus' };

export const fetchDepartments = createEndpoint('fetchDepartments', {
  listKey: 'departments',
  request: async ({ page = 1, filters = {} }: Arguments & { settings?: SystemSetting[] }) => {
    const allFilters = await addMenuCodes(filters, SKU_PREFIX_OPTIONS);
    // The order sets the precedence: the `departments` endpoint parameters win over the meta menu
    // filters, which win over the caller's filters. As `query` is spread last below, it can also
    // replace defaults such as the page size of 25.
    const query = {
      ...allFilters,
      ...ApiParamsService.getMetaMenuFilterParams(SKU_PREFIX_OPTIONS),
      ...ApiParamsService.getIndexEndpointQueryParams({ endpoint: 'departments', target: 'menu' }),
    };
    // The next page receives `allFilters`, not `query`, because the other two sources are read
    // again whenever a request is built. `query` is returned separately as `filters`.
    return {
      path: ['departments'],
      query: {
        includes: 'categories,categories.children,categories.meta',
        pageCountless: true,
        pageSize: 25,
        page,
        ...ACTIVE_PRODUCTS_FILTER,
        ...query,
      },
      nextPageArguments: { filters: allFilters },
      filters: query,
    };
  },
});

export const fetchDepartmentsAll = createFetchAll('departments', fetchDepartments);

export const fetchCategories = createEndpoint('fetchCategories', {
  listKey: 'categories',
  builders: { default: build.fetchCategoriesParams, filters: build.fetchCategoriesFilterParams },
  // What remains in `query` is spread last, so it wins over `extraParams`, which wins over the
  // filters. With `pageSize: 10` and `extraParams: { pageSize: 50 }`, the request asks for 10. The
  // page size has no default here.
  request: async ({ filters = {}, page = 1, extraParams, ...query }: Arguments & { extraParams?: Query }) => {
    const allFilters = await addMenuCodes(filters, SKU_PREFIX_OPTIONS);
    return {
      path: ['categories'],
      query: {
        page,
        ...ACTIVE_PRODUCTS_FILTER,
        ...allFilters,
        ...extraParams,
        ...query,
      },
      nextPageArguments: { filters: allFilters },
    };
  },
});

export const fetchCategoriesAll = createFetchAll('categories', fetchCategories);

interface FilterArguments {
  page?: number;
  /**
   * Each endpoint takes its own code key out of these filters and sends it as `code`. The other
   * filters keep their names.
   */
  filters?: Query;
  /** Settings that can contain additional query parameters for this list. */
  settings?: SystemSetting[];
}

export const fetchBrands = createEndpoint('fetchBrands', {
  listKey: 'brands',
  // `{ brandCode: 'A1', x: 1 }` becomes `code: 'A1'` and `x: 1`. The parameters from the settings
  // are spread last, so they can replace both the filters and the defaults.
  request: ({ page = 1, settings, filters: { brandCode, ...filters } = {} }: FilterArguments) => ({
    path: ['brands'],
    query: {
      distinct: 'code',
      pageSize: 100,
      pageCountless: true,
      page,
      code: brandCode,
      ...filters,
      ...getQueryFromSettings(settings, 'brands.index.menu'),
    },
  }),
});

export const fetchBrandsAll = createFetchAll('brands', fetchBrands);

/** Builds the query that fetches the colours, sizes or labels of all products in stock. */
const buildMasterQuery = (page: number, code: unknown, filters: Query) => ({
  distinct: 'code',
  pageSize: 20,
  pageCountless: true,
  skuActive: true,
  withInventory: true,
  page,
  code,
  ...filters,
});

export const fetchColorMasters = createEndpoint('fetchColorMasters', {
  listKey: 'colorMasters',
  // Works like `fetchBrands`, with the shared master query as its base. A setting can therefore
  // replace a default such as the page size of 20.
  request: ({ page = 1, settings, filters: { colorMasterCode, ...filters } = {} }: FilterArguments) => ({
    path: ['color_masters'],
    query: {
      ...buildMasterQuery(page, colorMasterCode, filters),
      ...getQueryFromSettings(settings, 'color_masters.index.filter'),
    },
  }),
});

export const fetchSizeMasters = createEndpoint('fetchSizeMasters', {
  listKey: 'sizeMasters',
  // Follows the same steps as `fetchColorMasters`, with its own code key and settings name.
  request: ({ page = 1, settings, filters: { sizeMasterCode, ...filters } = {} }: FilterArguments) => ({
    path: ['size_masters'],
    query: {
      ...buildMasterQuery(page, sizeMasterCode, filters),
      ...getQueryFromSettings(settings, 'size_masters.index.filter'),
    },
  }),
});

export const fetchLabelMasters = createEndpoint('fetchLabelMasters', {
  listKey: 'labelMasters',
  // Because of `||`, an empty `labelMasterCode` also falls back to `activeCustomLabelCode`. Both
  // are removed from the filters, so neither is sent under its own name. No settings are merged
  // into this query.
  request: ({
    page = 1,
    filters: { labelMasterCode, activeCustomLabelCode, ...filters } = {},
  }: FilterArguments) => ({
    path: ['label_masters'],
    query: buildMasterQuery(page, labelMasterCode || activeCustomLabelCode, filters),
  }),
});

export const fetchMetaDefinitions = createEndpoint('fetchMetaDefinitions', {
  listKey: 'metaDefinitions',
  // `pageSize` has no default, so it is undefined unless the caller sets it.
  request: ({ page = 1, pageSize, metaModelNames }: Arguments & { metaModelNames?: string[] }) => ({
    path: ['meta_definitions'],
    query: {
      includes: 'meta_definition_value_list_items',
      metaModelNames: joinWithCommas(metaModelNames),
      page,
      pageSize,
    },
  }),
});

export const fetchMetaDefinitionsAll = createFetchAll('metaDefinitions', fetchMetaDefinitions);
