import { getFilterTypeExcludeClear } from './sorting';

/** A filter value that the customer can select. */
export interface FilterChoice {
  code?: string | null;
  name?: string | null;
}

/** The selected choices by filter type. Filter types without a selected choice have no entry. */
export type RefinedFilters = Readonly<Record<string, readonly FilterChoice[] | undefined>>;

/**
 * Converts the filters to request parameters. A single choice becomes its code, and several choices become a
 * list of codes.
 */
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

/** Returns the filters without the given type. */
export function removeFilter(filters: RefinedFilters, type: string): RefinedFilters {
  const { [type]: _, ...others } = filters;
  return others;
}

interface ToggleOptions {
  /** Whether the customer can select several choices of this filter type. The latest choice comes first. */
  allowsSeveralChoices: boolean;
}

/**
 * Selects a choice, or deselects it if it is already selected. Returns the new filters and leaves the
 * original filters unchanged.
 */
export function toggleFilter(
  filters: RefinedFilters,
  type: string,
  choice: FilterChoice,
  { allowsSeveralChoices }: ToggleOptions,
): RefinedFilters {
  const selectedChoices = filters[type] ?? [];
  const otherChoices = selectedChoices.filter(({ code }) => code !== choice.code);
  const wasSelected = otherChoices.length < selectedChoices.length;
  const nextChoices = wasSelected ? otherChoices : [choice, ...(allowsSeveralChoices ? otherChoices : [])];
  return nextChoices.length ? { ...filters, [type]: nextChoices } : removeFilter(filters, type);
}

const isKeptWhenCleared = (type: string) => getFilterTypeExcludeClear().includes(type);

/** Clears all filters but keeps the sort order. */
export const removeClearableFilters = (filters: RefinedFilters): RefinedFilters =>
  Object.fromEntries(Object.entries(filters).filter(([type]) => isKeptWhenCleared(type)));

/** Returns the selected choices that the customer can clear, with their filter types. */
export const getClearableChoices = (filters: RefinedFilters) =>
  Object.entries(filters).flatMap(([type, choices]) =>
    isKeptWhenCleared(type) ? [] : (choices ?? []).map((choice) => ({ type, choice })),
  );
