import type { Department } from '@/core/records';
import type { RouteFilters } from '@/core/routes';
import { findDeep } from '@/helpers/catalogue';
import { getLocalisedText } from '@/helpers/localised';
import {
  convertToApiUsableFilters,
  type FilterChoice,
  getClearableChoices,
  type RefinedFilters,
} from '@/helpers/refined-filters';
import type { SortingEntry } from '@/helpers/sorting';

/** Route filters that have to be converted before they are sent to the server. */
const CONVERTED_FILTERS = ['department', 'shop', 'sortBy', 'refinedFilters'];

interface StoredCodes {
  shopCode?: string;
  departmentCode?: string;
}

/**
 * Returns the filters that define a list: its shop, department and default sort order, and the route's other
 * filters.
 */
export function getRouteFilters(
  { department, shop, ...otherFilters }: RouteFilters = {},
  storedCodes: StoredCodes,
  defaultSortOption?: SortingEntry,
): RouteFilters {
  const filterEntries = Object.entries(otherFilters).filter(
    ([key, value]) => !CONVERTED_FILTERS.includes(key) && value !== undefined && value !== null,
  );
  return {
    shopCode: shop ?? storedCodes.shopCode,
    departmentCode: department ?? storedCodes.departmentCode,
    ...defaultSortOption?.query,
    ...Object.fromEntries(filterEntries),
  };
}

/** Returns the name of the category or department that a list shows. Ignores lists with several categories. */
export function findListName(
  departments: readonly Department[],
  { categoryCodeEq, categoryCode, departmentCodeEq, departmentCode }: RouteFilters,
) {
  const [code, ...otherCodes] = [categoryCodeEq ?? categoryCode ?? departmentCodeEq ?? departmentCode].flat();
  return code && !otherCodes.length ? findDeep(departments, [{ code }])[0]?.name : undefined;
}

const toFilterChoice = ({ name, query }: SortingEntry): FilterChoice => ({
  name: getLocalisedText(name),
  code: query?.sortBy ?? '',
});

/** Returns the sort order and the filters that are selected when the list opens. */
export function getDefaultRefinedFilters(
  preselectedFilters: RefinedFilters | null | undefined,
  defaultSortOption?: SortingEntry,
): RefinedFilters {
  const { categoryCodeEq: _tab, ...otherFilters } = preselectedFilters ?? {};
  return { ...(defaultSortOption && { sortBy: [toFilterChoice(defaultSortOption)] }), ...otherFilters };
}

/** Returns the category tab that is selected when the list opens, if the route preselects one. */
export const getInitialTab = (preselectedFilters: RefinedFilters | null | undefined) =>
  preselectedFilters?.categoryCodeEq?.[0];

interface SearchFilterOptions {
  routeFilters: RouteFilters;
  refinedFilters: RefinedFilters;
  /** The selected category tab. */
  tab?: FilterChoice | null;
  /** Keywords that replace the route's keywords. If `undefined`, the route's keywords apply. */
  keywords?: string;
}

/** Returns whether the category tab applies. A category selected in the filter modal overrides it. */
export const isTabApplied = ({ categoryCode }: RefinedFilters) => !categoryCode?.length;

/** Returns the filters for the search request. The customer's selection overrides the route's filters. */
export function getSearchFilters({
  routeFilters,
  refinedFilters,
  tab,
  keywords,
}: SearchFilterOptions): RouteFilters {
  const apiFilters = convertToApiUsableFilters(refinedFilters) ?? {};
  // Remove a route filter if the customer has selected another value for it. The server treats `categoryCode`
  // and `categoryCodeEq` as the same filter, and would use the route's value.
  const isFilterReplaced = (key: string) =>
    key.endsWith('Eq') && (key.slice(0, -2) in apiFilters || `${key.slice(0, -2)}s` in apiFilters);
  return {
    ...Object.fromEntries(Object.entries(routeFilters).filter(([key]) => !isFilterReplaced(key))),
    ...apiFilters,
    ...(tab?.code && isTabApplied(refinedFilters) && { categoryCodeEq: tab.code }),
    ...(keywords !== undefined && { keywords }),
  };
}

/** Returns the number of selected filter types. The sort order doesn't count. */
export const countFilters = (refinedFilters: RefinedFilters, tab?: FilterChoice | null) =>
  new Set(getClearableChoices(refinedFilters).map(({ type }) => type)).size +
  (tab?.code && isTabApplied(refinedFilters) ? 1 : 0);

/** Converts the sort options to rows for the selector dialog. */
export const toSortRows = (sortOptions: readonly SortingEntry[], currentSortBy?: string | null) =>
  sortOptions.map((entry) => {
    const { name, code } = toFilterChoice(entry);
    const isSelected = currentSortBy ? code === currentSortBy : entry.default === true;
    return { label: name ?? '', value: code, selected: isSelected };
  });
