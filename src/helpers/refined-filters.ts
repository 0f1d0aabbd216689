import { getFilterTypeExcludeClear } from './sorting';

/** One selectable filter value. */
export interface FilterChoice {
  code?: string | null;
  name?: string | null;
}

/** What the customer has chosen, by the type of the filter. A type without a choice has no entry. */
export type RefinedFilters = Readonly<Record<string, readonly FilterChoice[] | undefined>>;

/** The filters as requests take them: the code of a single choice, the list of codes of several. */
export function convertToApiUsableFilters(refinedFilters?: RefinedFilters | null) {
  const entries = Object.entries(refinedFilters ?? {});
  if (!entries.length) return undefined;
  return Object.fromEntries(
    entries.flatMap(([type, choices]) => {
      const codes = (choices ?? []).map(({ code }) => code);
      return codes.length ? [[type, codes.length === 1 ? codes[0] : codes]] : [];
    }),
  );
}

/** The same filters without a type. */
export function removeFilter(filters: RefinedFilters, type: string): RefinedFilters {
  const { [type]: _, ...others } = filters;
  return others;
}

interface ToggleOptions {
  /** Whether the type takes several choices; the newest stands first. */
  several: boolean;
}

/** Selects or deselects a choice, without changing the given filters. */
export function toggleFilter(
  filters: RefinedFilters,
  type: string,
  choice: FilterChoice,
  { several }: ToggleOptions,
): RefinedFilters {
  const before = filters[type] ?? [];
  const others = before.filter(({ code }) => code !== choice.code);
  const wasChosen = others.length < before.length;
  const next = wasChosen ? others : [choice, ...(several ? others : [])];
  return next.length ? { ...filters, [type]: next } : removeFilter(filters, type);
}

const stays = (type: string) => getFilterTypeExcludeClear().includes(type);

/** What is left when everything is cleared: the list stays sorted as it was. */
export const removeClearableFilters = (filters: RefinedFilters): RefinedFilters =>
  Object.fromEntries(Object.entries(filters).filter(([type]) => stays(type)));

/** The choices that can be cleared, with their types. */
export const getClearableChoices = (filters: RefinedFilters) =>
  Object.entries(filters).flatMap(([type, choices]) =>
    stays(type) ? [] : (choices ?? []).map((choice) => ({ type, choice })),
  );
