import type { RouteFilters } from '@/core/routes';
import { localText } from '@/helpers/local-text';
import {
  clearableChoices,
  convertToApiUsableFilters,
  type FilterChoice,
  type RefinedFilters,
} from '@/helpers/refined-filters';
import type { SortingEntry } from '@/helpers/sorting';

/** Filters of the route that stand for something else than a filter of the server. */
const SPECIAL = ['department', 'shop', 'sortBy', 'refinedFilters'];

interface Place {
  shopCode?: string;
  departmentCode?: string;
}

/** What the list shows whatever the customer does in it: the route's filters, in the order that it begins with. */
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
  name: localText(name),
  code: query?.sortBy ?? '',
});

/** What the list is refined by when it opens. */
export function defaultRefinedFiltersOf(
  given: RefinedFilters | null | undefined,
  sorting?: SortingEntry,
): RefinedFilters {
  const { categoryCodeEq: _tab, ...others } = given ?? {};
  return { ...(sorting && { sortBy: [sortingChoice(sorting)] }), ...others };
}

/** The tab that the shop has chosen for a list that it opens. */
export const givenTabOf = (given: RefinedFilters | null | undefined) => given?.categoryCodeEq?.[0];

interface Layers {
  routeFilters: RouteFilters;
  refinedFilters: RefinedFilters;
  /** The chosen category tab. */
  tab?: FilterChoice | null;
  /** What is searched for; undefined leaves it to the route. */
  keywords?: string;
}

/** A category that is chosen among the filters stands in for the one of the tab, as long as it is chosen. */
export const isTabInForce = ({ categoryCode }: RefinedFilters) => !categoryCode?.length;

/** All that a search asks for: what the customer has chosen lies over the filters of the route. */
export function searchFiltersOf({ routeFilters, refinedFilters, tab, keywords }: Layers): RouteFilters {
  const refined = convertToApiUsableFilters(refinedFilters) ?? {};
  // The server knows one filter by both names and would heed the route's.
  const isReplaced = (key: string) =>
    key.endsWith('Eq') && (key.slice(0, -2) in refined || `${key.slice(0, -2)}s` in refined);
  return {
    ...Object.fromEntries(Object.entries(routeFilters).filter(([key]) => !isReplaced(key))),
    ...refined,
    ...(tab?.code && isTabInForce(refinedFilters) && { categoryCodeEq: tab.code }),
    ...(keywords !== undefined && { keywords }),
  };
}

/** How many types of filters are set beyond what the list opened with; its order is none. */
export const countFilters = (refinedFilters: RefinedFilters, tab?: FilterChoice | null) =>
  new Set(clearableChoices(refinedFilters).map(({ type }) => type)).size +
  (tab?.code && isTabInForce(refinedFilters) ? 1 : 0);

/** The ways to sort as the rows of a dialog. */
export const sortingRows = (entries: readonly SortingEntry[], current?: string | null) =>
  entries.map((entry) => {
    const { name, code } = sortingChoice(entry);
    const selected = current ? code === current : entry.default === true;
    return { label: name ?? '', value: code, selected };
  });
