import {
  fetchBrands,
  fetchCategoriesAll,
  fetchColorMasters,
  fetchSizeMasters,
} from '@/api/endpoints/taxonomy';
import type { RequestScope } from '@/api/scope';
import type { FilterCategory } from '@/components/lists/filter-list';
import { t } from '@/core/locale';
import type { Department, SystemSetting } from '@/core/records';
import type { RouteFilters } from '@/core/routes';
import { getShoppableCategories, type ShoppableNode } from '@/helpers/catalogue';

export interface FilterRow extends FilterCategory {
  id: 'categories' | 'brands' | 'colorMasters' | 'sizeMasters';
}

interface Wanted {
  filters: RouteFilters;
  departments: readonly Department[];
  settings: SystemSetting[];
}

/** With only these filters no category can be empty, so the server need not be asked which have products. */
const PLACES = ['shopCode', 'departmentCode', 'departmentCodeEq', 'categoryCode', 'categoryCodeEq', 'sortBy'];

const isNarrowed = (filters: RouteFilters) =>
  Object.entries(filters).some(([key, value]) => value && !PLACES.includes(key));

/** The subcategories of the list's category or department; without either, those of all departments. */
function categoriesBelow(
  { filters, departments }: Wanted,
  categoriesWithItem: readonly { id: number }[],
): ShoppableNode[] {
  const translate = (_: 'all', values: { filterName: string }) => t('screens.productFilter.all', values);
  const below = (categoryCode: string) =>
    getShoppableCategories({ categoryCode, categoriesWithItem, departments, translate });
  const code = filters.categoryCode || filters.departmentCode;
  if (code) return below(code);
  return departments.flatMap((department) =>
    below(department.code ?? '').filter((category) => category.code !== department.code),
  );
}

async function categoryRow(wanted: Wanted, scope: RequestScope) {
  const { filters } = wanted;
  const { categories } = isNarrowed(filters)
    ? await fetchCategoriesAll({ filters }, scope)
    : { categories: [] };
  return { data: categoriesBelow(wanted, categories) };
}

type RowDefinition = Omit<FilterRow, 'name' | 'data' | 'next'> & {
  title: 'categories' | 'brands' | 'colorMasters' | 'sizeOptions';
  /** The route filter that hides this row: a brand's own list has no brand filter. */
  fixedBy?: string;
  load: (wanted: Wanted, scope: RequestScope) => Promise<Pick<FilterRow, 'data' | 'next'>>;
};

const definitions: RowDefinition[] = [
  {
    id: 'categories',
    title: 'categories',
    screen: 'FilterCategory',
    filterType: 'categoryCode',
    load: categoryRow,
  },
  {
    id: 'brands',
    title: 'brands',
    screen: 'FilterBrand',
    filterType: 'brandCodes',
    fixedBy: 'brandCode',
    load: ({ filters, settings }, scope) =>
      fetchBrands({ filters, settings }, scope).then(({ brands, next }) => ({ data: brands, next })),
  },
  {
    id: 'colorMasters',
    title: 'colorMasters',
    screen: 'FilterColorMaster',
    filterType: 'colorMasterCode',
    fixedBy: 'colorMasterCode',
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
    fixedBy: 'sizeMasterCode',
    load: ({ filters, settings }, scope) =>
      fetchSizeMasters({ filters, settings }, scope).then(({ sizeMasters, next }) => ({
        data: sizeMasters,
        next,
      })),
  },
];

export interface LoadedRows {
  rows: readonly FilterRow[];
  /** Set when the request for at least one row failed. */
  failure?: unknown;
}

/** Loads the rows in parallel; one failed request does not hide the other rows. */
export async function fetchFilterRows(wanted: Wanted, scope: RequestScope): Promise<LoadedRows> {
  const offered = definitions.filter(({ fixedBy }) => !fixedBy || !wanted.filters[fixedBy]);
  const results = await Promise.allSettled(offered.map(({ load }) => load(wanted, scope)));
  const rows = results.flatMap((result, index): FilterRow[] => {
    if (result.status === 'rejected' || !result.value.data.length) return [];
    const { title, fixedBy: _fixed, load: _load, ...row } = offered[index]!;
    return [{ ...row, ...result.value, name: t(`screens.productFilter.${title}`) }];
  });
  return { rows, failure: results.find((result) => result.status === 'rejected')?.reason };
}
