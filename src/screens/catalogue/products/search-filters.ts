import type { RouteFilters } from '@/core/routes';
import { getLocalisedText } from '@/helpers/localised';
import {
  convertToApiUsableFilters,
  type FilterChoice,
  getClearableChoices,
  type RefinedFilters,
} from '@/helpers/refined-filters';
import type { SortingEntry } from '@/helpers/sorting';

/** Route filters that have to be converted before they are sent. */
const CONVERTED_FILTERS = ['department', 'shop', 'sortBy', 'refinedFilters'];

interface StoredCodes {
  shopCode?: string;
  departmentCode?: string;
}

/**
 * Returns the base filters of a list: its shop, department and default sort order, and the other filters of
 * the route.
 */
export function getRouteFilters(
  { department, shop, ...otherFilters }: RouteFilters = {},
  storedCodes: StoredCodes,
  defaultSorting?: SortingEntry,
): RouteFilters {
  const entries = Object.entries(otherFilters).filter(
    ([key, value]) => !CONVERTED_FILTERS.includes(key) && value !== undefined && value !== null,
  );
  return {
    shopCode: shop ?? storedCodes.shopCode,
    departmentCode: department ?? storedCodes.departmentCode,
    ...defaultSorting?.query,
    ...Object.fromEntries(entries),
  };
}

const toFilterChoice = ({ name, query }: SortingEntry): FilterChoice => ({
  name: getLocalisedText(name),
  code: query?.sortBy ?? '',
});

/** Returns the sort order and the filters that are selected when the list opens. */
export function getDefaultRefinedFilters(
  preselectedFilters: RefinedFilters | null | undefined,
  defaultSorting?: SortingEntry,
): RefinedFilters {
  const { categoryCodeEq: _tab, ...otherFilters } = preselectedFilters ?? {};
  return { ...(defaultSorting && { sortBy: [toFilterChoice(defaultSorting)] }), ...otherFilters };
}

/** Returns the category tab that the shop home has preselected. */
export const getInitialTab = (preselectedFilters: RefinedFilters | null | undefined) =>
  preselectedFilters?.categoryCodeEq?.[0];

interface SearchFilterOptions {
  routeFilters: RouteFilters;
  refinedFilters: RefinedFilters;
  /** The selected category tab. */
  tab?: FilterChoice | null;
  /** Replaces the keywords of the route, unless it is `undefined`. */
  keywords?: string;
}

/** Returns whether the category tab applies. A category selected in the filter modal overrides it. */
export const isTabApplied = ({ categoryCode }: RefinedFilters) => !categoryCode?.length;

/** Returns the filters of the request. The customer's selection overrides the filters of the route. */
export function getSearchFilters({
  routeFilters,
  refinedFilters,
  tab,
  keywords,
}: SearchFilterOptions): RouteFilters {
  const apiFilters = convertToApiUsableFilters(refinedFilters) ?? {};
  // The server treats `categoryCode` and `categoryCodeEq` as the same filter and would use the route's value,
  // so remove the route's filter.
  const isReplaced = (key: string) =>
    key.endsWith('Eq') && (key.slice(0, -2) in apiFilters || `${key.slice(0, -2)}s` in apiFilters);
  return {
    ...Object.fromEntries(Object.entries(routeFilters).filter(([key]) => !isReplaced(key))),
    ...apiFilters,
    ...(tab?.code && isTabApplied(refinedFilters) && { categoryCodeEq: tab.code }),
    ...(keywords !== undefined && { keywords }),
  };
}

/** Returns the number of selected filter types. The sort order doesn't count. */
export const countFilters = (refinedFilters: RefinedFilters, tab?: FilterChoice | null) =>
  new Set(getClearableChoices(refinedFilters).map(({ type }) => type)).size +
  (tab?.code && isTabApplied(refinedFilters) ? 1 : 0);

/** Converts the sort options to rows of the selector dialog. */
export const toSortRows = (entries: readonly SortingEntry[], currentSortBy?: string | null) =>
  entries.map((entry) => {
    const { name, code } = toFilterChoice(entry);
    const selected = currentSortBy ? code === currentSortBy : entry.default === true;
    return { label: name ?? '', value: code, selected };
  });
