import { createContext, useContext, useMemo, useRef, useState } from 'react';
import {
  type FilterChoice,
  type RefinedFilters,
  removeClearableFilters,
  removeFilter,
} from '@/helpers/refined-filters';

interface FilterSelection {
  refinedFilters: RefinedFilters;
  /** Selects an option, or deselects it if it is already selected. */
  setFilter: (type: string, choice: FilterChoice) => void;
  clearFilter: (type: string) => void;
  clearAllFilters: () => void;
  /** Restores the filters that were selected when the filter screen was opened. */
  resetFilters: () => void;
}

export const FilterContext = createContext<FilterSelection | null>(null);

/** Returns the selected filters and the functions that change them. Requires a `FilterContext` provider. */
export const useFilters = () => useContext(FilterContext)!;

interface FilterSelectionOptions {
  appliedFilters?: RefinedFilters | null;
  toggleChoice: (filters: RefinedFilters, type: string, choice: FilterChoice) => RefinedFilters;
  onChange?: (filters: RefinedFilters) => void;
}

/** Creates the `FilterContext` value, which holds the selected filters while the filter screen is open. */
export function useFilterSelection({
  appliedFilters,
  toggleChoice,
  onChange,
}: FilterSelectionOptions): FilterSelection {
  const [initialFilters] = useState(appliedFilters ?? {});
  const [refinedFilters, setRefinedFilters] = useState(initialFilters);
  const filtersRef = useRef(refinedFilters);

  const actions = useMemo((): Omit<FilterSelection, 'refinedFilters'> => {
    // Call `onChange` here instead of in an effect. The effect would not run if the filter screen closes
    // right after the change.
    const updateFilters = (newFilters: RefinedFilters) => {
      filtersRef.current = newFilters;
      setRefinedFilters(newFilters);
      onChange?.(newFilters);
    };
    return {
      setFilter: (type, { code, name }) =>
        updateFilters(toggleChoice(filtersRef.current, type, { code, name })),
      clearFilter: (type) => updateFilters(removeFilter(filtersRef.current, type)),
      clearAllFilters: () => updateFilters(removeClearableFilters(filtersRef.current)),
      resetFilters: () => updateFilters(initialFilters),
    };
  }, [initialFilters, toggleChoice, onChange]);

  return useMemo(() => ({ refinedFilters, ...actions }), [refinedFilters, actions]);
}
