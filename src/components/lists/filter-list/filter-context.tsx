import { createContext, useContext, useMemo, useRef, useState } from 'react';
import {
  type FilterChoice,
  type RefinedFilters,
  removeClearableFilters,
  removeFilter,
} from '@/helpers/refined-filters';

interface WorkingCopy {
  refinedFilters: RefinedFilters;
  /** Toggles a choice. */
  setFilter: (type: string, choice: FilterChoice) => void;
  clearFilter: (type: string) => void;
  clearAllFilters: () => void;
  /** Returns to what was chosen when the filters were opened. */
  resetFilters: () => void;
}

export const FilterContext = createContext<WorkingCopy | null>(null);

/** For the pages within the filters. */
export const useFilters = () => useContext(FilterContext)!;

interface WorkingCopyOptions {
  opened?: RefinedFilters | null;
  toggle: (filters: RefinedFilters, type: string, choice: FilterChoice) => RefinedFilters;
  onChange?: (filters: RefinedFilters) => void;
}

/** Holds what the customer chooses while the filters are open: the value for `FilterContext`. */
export function useWorkingCopy({ opened, toggle, onChange }: WorkingCopyOptions): WorkingCopy {
  const [atOpening] = useState(opened ?? {});
  const [refinedFilters, setRefinedFilters] = useState(atOpening);
  const latest = useRef(refinedFilters);

  const changes = useMemo((): Omit<WorkingCopy, 'refinedFilters'> => {
    // Reports at once and not in an effect, because the page that asks for the change may be closing.
    const put = (next: RefinedFilters) => {
      latest.current = next;
      setRefinedFilters(next);
      onChange?.(next);
    };
    return {
      setFilter: (type, { code, name }) => put(toggle(latest.current, type, { code, name })),
      clearFilter: (type) => put(removeFilter(latest.current, type)),
      clearAllFilters: () => put(removeClearableFilters(latest.current)),
      resetFilters: () => put(atOpening),
    };
  }, [atOpening, toggle, onChange]);

  return useMemo(() => ({ refinedFilters, ...changes }), [refinedFilters, changes]);
}
