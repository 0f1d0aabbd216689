import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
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
  useEffect(() => onApply?.(refinedFilters), [onApply, refinedFilters]);

  const changes = useMemo(
    (): Omit<FilterContext, 'refinedFilters'> => ({
      setFilter: (type, { code, name }) =>
        setRefinedFilters((before) =>
          toggleFilter(before, type, { code, name }, { several: WITH_SEVERAL.includes(type) }),
        ),
      clearFilter: (type) => setRefinedFilters((before) => withoutFilter(before, type)),
      clearAllFilters: () => setRefinedFilters(clearedFilters),
      resetFilters: () => setRefinedFilters(atOpening),
    }),
    [atOpening],
  );
  const context = useMemo(() => ({ refinedFilters, ...changes }), [refinedFilters, changes]);
  return <Context value={context}>{children}</Context>;
}
