/*
 * Loads the filter rows and passes them to the view together with the press and retry handlers.
 * The rows depend on the filters in the props, while the customer's choices from `useFilters` only
 * tell `useFiltersHome` whether there is anything to clear.
 */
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

/** Renders the first screen of the filter modal, with one row per filter type. */
export function ProductFilterController(props: ProductFilterControllerProps) {
  const { refinedFilters } = useFilters();
  // The props double as the options of `fetchFilterRows`, so their names must match.
  const rowsRequest = useRequest((scope) => fetchFilterRows(props, scope));

  const onPressRow = useFiltersHome(getClearableChoices(refinedFilters).length > 0);
  return <ProductFilterView result={rowsRequest.data} onPressRow={onPressRow} onRetry={rowsRequest.reload} />;
}
