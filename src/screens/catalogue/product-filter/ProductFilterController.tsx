import { useCallback, useEffect, useRef, useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { useNavigator } from '@/core/navigator';
import type { Department, SystemSetting } from '@/core/records';
import type { RouteFilters } from '@/core/routes';
import { clearableChoices } from '@/helpers/refined-filters';
import { useProductFilter } from './filter-context';
import { type FilterRow, fetchFilterRows, type LoadedRows } from './filter-rows';
import { ProductFilterView } from './ProductFilterView';

interface ProductFilterControllerProps {
  filters: RouteFilters;
  departments: readonly Department[];
  settings: SystemSetting[];
}

/** The kinds of things by which the list can be narrowed. */
export function ProductFilterController(wanted: ProductFilterControllerProps) {
  const navigator = useNavigator<'FiltersHome'>();
  const scope = useRequestScope();
  const { refinedFilters, clearAllFilters, resetFilters } = useProductFilter();
  const [loaded, setLoaded] = useState<LoadedRows>();
  const latest = useRef(wanted);
  latest.current = wanted;

  const load = useCallback(async () => {
    setLoaded(undefined);
    const next = await fetchFilterRows(latest.current, scope);
    if (!scope.closed()) setLoaded(next);
  }, [scope]);
  useEffect(() => void load(), [load]);

  const canClear = clearableChoices(refinedFilters).length > 0;
  useEffect(() => {
    navigator.setParams({ onClear: canClear ? clearAllFilters : undefined, onReset: resetFilters });
  }, [navigator, canClear, clearAllFilters, resetFilters]);

  const open = ({ screen, ...page }: FilterRow) => navigator.navigate(screen, page);
  return <ProductFilterView loaded={loaded} onPressRow={open} onRetry={load} />;
}
