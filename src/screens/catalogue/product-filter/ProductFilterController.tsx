import { useEffect } from 'react';
import { useRequest } from '@/components/hooks/request';
import { useNavigator } from '@/core/navigator';
import type { Department, SystemSetting } from '@/core/records';
import type { RouteFilters } from '@/core/routes';
import { clearableChoices } from '@/helpers/refined-filters';
import { useProductFilter } from './filter-context';
import { type FilterRow, fetchFilterRows } from './filter-rows';
import { ProductFilterView } from './ProductFilterView';

interface ProductFilterControllerProps {
  filters: RouteFilters;
  departments: readonly Department[];
  settings: SystemSetting[];
}

/** The kinds of things by which the list can be narrowed. */
export function ProductFilterController(wanted: ProductFilterControllerProps) {
  const navigator = useNavigator<'FiltersHome'>();
  const { refinedFilters, clearAllFilters, resetFilters } = useProductFilter();
  const rows = useRequest((scope) => fetchFilterRows(wanted, scope));

  const canClear = clearableChoices(refinedFilters).length > 0;
  useEffect(() => {
    navigator.setParams({ onClear: canClear ? clearAllFilters : undefined, onReset: resetFilters });
  }, [navigator, canClear, clearAllFilters, resetFilters]);

  const open = ({ screen, ...page }: FilterRow) => navigator.navigate(screen, page);
  return <ProductFilterView loaded={rows.data} onPressRow={open} onRetry={rows.reload} />;
}
