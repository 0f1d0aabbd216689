export { FilterListView } from './FilterListView';
export { FilterOptionsController } from './FilterOptionsController';
export { FilterContext, useFilters, useWorkingCopy } from './filter-context';
export type { FilterCategory, FilterOption, Listed, NextOptions } from './types';
export { useFiltersHome } from './use-filters-home';
