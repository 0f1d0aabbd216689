import {
  fetchBrands,
  fetchCategoriesAll,
  fetchColorMasters,
  fetchSizeMasters,
} from '@/api/endpoints/taxonomy';
import type { RequestScope } from '@/api/scope';
import type { FilterCategory, FilterOption } from '@/components/lists/filter-list';
import { t } from '@/core/locale';
import type { Department, SystemSetting } from '@/core/records';
import type { RouteFilters } from '@/core/routes';
import { getShoppableCategories } from '@/helpers/catalogue';
import { mergeDepartments } from './merge-departments';

export interface FilterRow extends FilterCategory {
  id: 'categories' | 'brands' | 'colorMasters' | 'sizeMasters';
}

interface FilterRowsOptions {
  filters: RouteFilters;
  departments: readonly Department[];
  settings: SystemSetting[];
}

/**
 * Filters that only select a part of the catalogue or sort it. If no other filters are set, the app lists all
 * categories without checking which of them contain matching products.
 */
const BASE_FILTERS = [
  'shopCode',
  'departmentCode',
  'departmentCodeEq',
  'categoryCode',
  'categoryCodeEq',
  'sortBy',
];

const hasAdditionalFilters = (filters: RouteFilters) =>
  Object.entries(filters).some(([key, value]) => value && !BASE_FILTERS.includes(key));

/**
 * Returns the subcategories of the category or department in `filters`, or of all departments if neither is
 * set.
 */
function getSubcategories(
  { filters, departments }: FilterRowsOptions,
  categoriesWithItem: readonly { id: number }[],
): readonly FilterOption[] {
  const translate = (_: 'all', values: { filterName: string }) => t('screens.productFilter.all', values);
  const getCategoriesOf = (categoryCode: string) =>
    getShoppableCategories({ categoryCode, categoriesWithItem, departments, translate });
  const parentCode = filters.categoryCode || filters.departmentCode;
  if (parentCode) return getCategoriesOf(parentCode);
  return mergeDepartments(
    departments.map(({ code, name }) => ({
      department: name,
      categories: getCategoriesOf(code ?? '').filter((category) => category.code !== code),
    })),
  );
}

async function loadCategories(options: FilterRowsOptions, scope: RequestScope) {
  const { filters } = options;
  const { categories } = hasAdditionalFilters(filters)
    ? await fetchCategoriesAll({ filters }, scope)
    : { categories: [] };
  return { data: getSubcategories(options, categories) };
}

type RowDefinition = Omit<FilterRow, 'name' | 'data' | 'next'> & {
  title: 'categories' | 'brands' | 'colorMasters' | 'sizeOptions';
  /** The route filter that hides this row. For example, a brand's product list has no brand filter. */
  hiddenByFilter?: string;
  load: (options: FilterRowsOptions, scope: RequestScope) => Promise<Pick<FilterRow, 'data' | 'next'>>;
};

const rowDefinitions: RowDefinition[] = [
  {
    id: 'categories',
    title: 'categories',
    screen: 'FilterCategory',
    filterType: 'categoryCode',
    load: loadCategories,
  },
  {
    id: 'brands',
    title: 'brands',
    screen: 'FilterBrand',
    filterType: 'brandCodes',
    hiddenByFilter: 'brandCode',
    load: ({ filters, settings }, scope) =>
      fetchBrands({ filters, settings }, scope).then(({ brands, next }) => ({ data: brands, next })),
  },
  {
    id: 'colorMasters',
    title: 'colorMasters',
    screen: 'FilterColorMaster',
    filterType: 'colorMasterCode',
    hiddenByFilter: 'colorMasterCode',
    load: ({ filters, settings }, scope) =>
      fetchColorMasters({ filters, settings }, scope).then(({ colorMasters, next }) => ({
        data: colorMasters,
        next,
      })),
  },
  {
    id: 'sizeMasters',
    title: 'sizeOptions',
    screen: 'FilterSizeMaster',
    filterType: 'sizeMasterCode',
    hiddenByFilter: 'sizeMasterCode',
    load: ({ filters, settings }, scope) =>
      fetchSizeMasters({ filters, settings }, scope).then(({ sizeMasters, next }) => ({
        data: sizeMasters,
        next,
      })),
  },
];

export interface FilterRowsResult {
  rows: readonly FilterRow[];
  /** The first failure, if any of the filter rows could not be loaded. */
  failure?: unknown;
}

/** Loads the rows in parallel. If a request fails, returns the other rows together with the failure. */
export async function fetchFilterRows(
  options: FilterRowsOptions,
  scope: RequestScope,
): Promise<FilterRowsResult> {
  const visibleDefinitions = rowDefinitions.filter(
    ({ hiddenByFilter }) => !hiddenByFilter || !options.filters[hiddenByFilter],
  );
  const results = await Promise.allSettled(visibleDefinitions.map(({ load }) => load(options, scope)));
  const rows = results.flatMap((result, index): FilterRow[] => {
    if (result.status === 'rejected' || !result.value.data.length) return [];
    const { title, hiddenByFilter: _hiddenByFilter, load: _load, ...row } = visibleDefinitions[index]!;
    return [{ ...row, ...result.value, name: t(`screens.productFilter.${title}`) }];
  });
  return { rows, failure: results.find((result) => result.status === 'rejected')?.reason };
}
