import { useEffect } from 'react';
import { useNavigator } from '@/core/navigator';
import { useFilters } from './filter-context';
import type { FilterCategory, Listed } from './types';

/** Gives the header of the filters' first page its actions, and returns the handler that opens a category. */
export function useFiltersHome(canClear: boolean) {
  const navigator = useNavigator<'FiltersHome'>();
  const { clearAllFilters, resetFilters } = useFilters();
  useEffect(() => {
    navigator.setParams({ onClear: canClear ? clearAllFilters : undefined, onReset: resetFilters });
  }, [navigator, canClear, clearAllFilters, resetFilters]);

  return (row: Listed) => {
    const { screen, ...page } = row as FilterCategory;
    navigator.navigate(screen, page);
  };
}
