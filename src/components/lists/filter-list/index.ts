export { FilterListView } from './FilterListView';
export { FilterOptionsController } from './FilterOptionsController';
export { FilterContext, useFilterSelection, useFilters } from './filter-context';
export type { FetchNextOptions, FilterCategory, FilterListItem, FilterOption } from './types';
export { useFiltersHome } from './use-filters-home';
