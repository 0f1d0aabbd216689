import type { SystemSetting } from '@/core/records';
import { getQueryFromSettings, joinWithCommas } from '../builders/build';
import * as build from '../builders/taxonomy';
import type { Query } from '../client';
import { createFetchAll } from '../create-fetch-all';
import { type Arguments, endpoint } from '../endpoint';
import { ApiParamsService, addMenuCodes } from '../params';

/** Filters for what is on sale, with the prefix that departments and categories need. */
const ON_SALE = { skuActive: true, 'skus|product_type_eq': 'product' };
const PREFIX = { prefix: 'skus' };

export const fetchDepartments = endpoint('fetchDepartments', {
  listKey: 'departments',
  request: async ({ page = 1, filters = {} }: Arguments & { settings?: SystemSetting[] }) => {
    const complete = await addMenuCodes(filters, PREFIX);
    const query = {
      ...complete,
      ...ApiParamsService.getMetaMenuFilterParams(PREFIX),
      ...ApiParamsService.getIndexEndpointQueryParams({ endpoint: 'departments', target: 'menu' }),
    };
    return {
      path: ['departments'],
      query: {
        includes: 'categories,categories.children,categories.meta',
        pageCountless: true,
        pageSize: 25,
        page,
        ...ON_SALE,
        ...query,
      },
      nextPageArguments: { filters: complete },
      filters: query,
    };
  },
});

export const fetchDepartmentsAll = createFetchAll('departments', fetchDepartments);

export const fetchCategories = endpoint('fetchCategories', {
  listKey: 'categories',
  builders: { default: build.fetchCategoriesParams, filters: build.fetchCategoriesFilterParams },
  request: async ({ filters = {}, page = 1, extraParams, ...query }: Arguments & { extraParams?: Query }) => {
    const complete = await addMenuCodes(filters, PREFIX);
    return {
      path: ['categories'],
      query: {
        page,
        ...ON_SALE,
        ...complete,
        ...extraParams,
        ...query,
      },
      nextPageArguments: { filters: complete },
    };
  },
});

export const fetchCategoriesAll = createFetchAll('categories', fetchCategories);

interface FilterArguments {
  page?: number;
  filters?: Query;
  /** The list in which the server's own query for this one is looked up. */
  settings?: SystemSetting[];
}

export const fetchBrands = endpoint('fetchBrands', {
  listKey: 'brands',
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

/** Of each master the values that are in use, each once. */
const masters = (page: number, code: unknown, filters: Query) => ({
  distinct: 'code',
  pageSize: 20,
  pageCountless: true,
  skuActive: true,
  withInventory: true,
  page,
  code,
  ...filters,
});

export const fetchColorMasters = endpoint('fetchColorMasters', {
  listKey: 'colorMasters',
  request: ({ page = 1, settings, filters: { colorMasterCode, ...filters } = {} }: FilterArguments) => ({
    path: ['color_masters'],
    query: {
      ...masters(page, colorMasterCode, filters),
      ...getQueryFromSettings(settings, 'color_masters.index.filter'),
    },
  }),
});

export const fetchSizeMasters = endpoint('fetchSizeMasters', {
  listKey: 'sizeMasters',
  request: ({ page = 1, settings, filters: { sizeMasterCode, ...filters } = {} }: FilterArguments) => ({
    path: ['size_masters'],
    query: {
      ...masters(page, sizeMasterCode, filters),
      ...getQueryFromSettings(settings, 'size_masters.index.filter'),
    },
  }),
});

export const fetchLabelMasters = endpoint('fetchLabelMasters', {
  listKey: 'labelMasters',
  request: ({
    page = 1,
    filters: { labelMasterCode, activeCustomLabelCode, ...filters } = {},
  }: FilterArguments) => ({
    path: ['label_masters'],
    query: masters(page, labelMasterCode || activeCustomLabelCode, filters),
  }),
});

export const fetchMetaDefinitions = endpoint('fetchMetaDefinitions', {
  listKey: 'metaDefinitions',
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
