import { useRequest } from '@/components/hooks/request';
import { useFilters, useFiltersHome } from '@/components/lists/filter-list';
import type { Department, SystemSetting } from '@/core/records';
import type { RouteFilters } from '@/core/routes';
import { getClearableChoices } from '@/helpers/refined-filters';
import { fetchFilterRows } from './filter-rows';
import { ProductFilterView } from './ProductFilterView';

interface ProductFilterControllerProps {
  filters: RouteFilters;
  departments: readonly Department[];
  settings: SystemSetting[];
}

/** The first page of the filter modal: one row per filter type. */
export function ProductFilterController(wanted: ProductFilterControllerProps) {
  const { refinedFilters } = useFilters();
  const rows = useRequest((scope) => fetchFilterRows(wanted, scope));

  const open = useFiltersHome(getClearableChoices(refinedFilters).length > 0);
  return <ProductFilterView loaded={rows.data} onPressRow={open} onRetry={rows.reload} />;
}
