import type { RouteFilters } from '@/core/routes';
import { getLocalisedText } from '@/helpers/localised';
import {
  convertToApiUsableFilters,
  type FilterChoice,
  getClearableChoices,
  type RefinedFilters,
} from '@/helpers/refined-filters';
import type { SortingEntry } from '@/helpers/sorting';

/** Route filters that are not passed to the server as they are. */
const SPECIAL = ['department', 'shop', 'sortBy', 'refinedFilters'];

interface Place {
  shopCode?: string;
  departmentCode?: string;
}

/** The list's base filters: shop, department, initial sort order and the route's other filters. */
export function routeFiltersOf(
  { department, shop, ...given }: RouteFilters = {},
  place: Place,
  sorting?: SortingEntry,
): RouteFilters {
  const others = Object.entries(given).filter(
    ([key, value]) => !SPECIAL.includes(key) && value !== undefined && value !== null,
  );
  return {
    shopCode: shop ?? place.shopCode,
    departmentCode: department ?? place.departmentCode,
    ...sorting?.query,
    ...Object.fromEntries(others),
  };
}

const sortingChoice = ({ name, query }: SortingEntry): FilterChoice => ({
  name: getLocalisedText(name),
  code: query?.sortBy ?? '',
});

/** The sort order and filters that are selected when the list opens. */
export function defaultRefinedFiltersOf(
  given: RefinedFilters | null | undefined,
  sorting?: SortingEntry,
): RefinedFilters {
  const { categoryCodeEq: _tab, ...others } = given ?? {};
  return { ...(sorting && { sortBy: [sortingChoice(sorting)] }), ...others };
}

/** The category tab that the shop home has preselected. */
export const givenTabOf = (given: RefinedFilters | null | undefined) => given?.categoryCodeEq?.[0];

interface Layers {
  routeFilters: RouteFilters;
  refinedFilters: RefinedFilters;
  /** The chosen category tab. */
  tab?: FilterChoice | null;
  /** Undefined keeps the route's keywords. */
  keywords?: string;
}

/** A category chosen in the filter modal overrides the category tab. */
export const isTabInForce = ({ categoryCode }: RefinedFilters) => !categoryCode?.length;

/** The filters of the request: the customer's choices override the route's. */
export function searchFiltersOf({ routeFilters, refinedFilters, tab, keywords }: Layers): RouteFilters {
  const refined = convertToApiUsableFilters(refinedFilters) ?? {};
  // "categoryCode" and "categoryCodeEq" are one filter to the server, and the route's value would win.
  const isReplaced = (key: string) =>
    key.endsWith('Eq') && (key.slice(0, -2) in refined || `${key.slice(0, -2)}s` in refined);
  return {
    ...Object.fromEntries(Object.entries(routeFilters).filter(([key]) => !isReplaced(key))),
    ...refined,
    ...(tab?.code && isTabInForce(refinedFilters) && { categoryCodeEq: tab.code }),
    ...(keywords !== undefined && { keywords }),
  };
}

/** The number of filter types in use; the sort order does not count. */
export const countFilters = (refinedFilters: RefinedFilters, tab?: FilterChoice | null) =>
  new Set(getClearableChoices(refinedFilters).map(({ type }) => type)).size +
  (tab?.code && isTabInForce(refinedFilters) ? 1 : 0);

/** The sort options as rows of the selector dialog. */
export const sortingRows = (entries: readonly SortingEntry[], current?: string | null) =>
  entries.map((entry) => {
    const { name, code } = sortingChoice(entry);
    const selected = current ? code === current : entry.default === true;
    return { label: name ?? '', value: code, selected };
  });
