import { createContext, type ReactNode, useContext, useEffect, useMemo, useRef, useState } from 'react';
import { useRouteParams } from '@/core/navigator';
import {
  clearedFilters,
  type FilterChoice,
  type RefinedFilters,
  toggleFilter,
  withoutFilter,
} from '@/helpers/refined-filters';

interface FilterContext {
  refinedFilters: RefinedFilters;
  /** Adds a choice or takes it back. */
  setFilter: (type: string, choice: FilterChoice) => void;
  clearFilter: (type: string) => void;
  clearAllFilters: () => void;
  /** Returns to what was chosen when the filters were opened. */
  resetFilters: () => void;
}

const Context = createContext<FilterContext | null>(null);

/** For the pages within the filters. */
export const useProductFilter = () => useContext(Context)!;

const WITH_SEVERAL = ['brandCodes', 'colorMasterCode', 'sizeMasterCode'];

const NOTHING: RefinedFilters = {};

/** Holds what the customer chooses, and reports every change to the list at once. */
export function ProductFilterProvider({ children }: { children: ReactNode }) {
  const { refinedFilters: opened = NOTHING, onApply } = useRouteParams<'ProductFilterModal'>();
  const [atOpening] = useState<RefinedFilters>(opened);
  const [refinedFilters, setRefinedFilters] = useState(atOpening);
  const latest = useRef(refinedFilters);

  const changes = useMemo((): Omit<FilterContext, 'refinedFilters'> => {
    // Not when the change has been drawn: the page that asks for it may be closing.
    const put = (next: RefinedFilters) => {
      latest.current = next;
      setRefinedFilters(next);
      onApply?.(next);
    };
    return {
      setFilter: (type, { code, name }) =>
        put(toggleFilter(latest.current, type, { code, name }, { several: WITH_SEVERAL.includes(type) })),
      clearFilter: (type) => put(withoutFilter(latest.current, type)),
      clearAllFilters: () => put(clearedFilters(latest.current)),
      resetFilters: () => put(atOpening),
    };
  }, [atOpening, onApply]);
  useEffect(() => onApply?.(latest.current), [onApply]);

  const context = useMemo(() => ({ refinedFilters, ...changes }), [refinedFilters, changes]);
  return <Context value={context}>{children}</Context>;
}
