import { useEffect } from 'react';
import { useNavigator } from '@/core/navigator';
import { useFilters } from './filter-context';
import type { FilterCategory, FilterListItem } from './types';

/**
 * Sets up the header buttons of the first filter screen. Returns a press handler that opens the pressed row's
 * options.
 */
export function useFiltersHome(canClear: boolean) {
  const navigator = useNavigator<'FiltersHome'>();
  const { clearAllFilters, resetFilters } = useFilters();
  useEffect(() => {
    navigator.setParams({ onClear: canClear ? clearAllFilters : undefined, onReset: resetFilters });
  }, [navigator, canClear, clearAllFilters, resetFilters]);

  return (row: FilterListItem) => {
    const { screen, ...params } = row as FilterCategory;
    navigator.navigate(screen, params);
  };
}
