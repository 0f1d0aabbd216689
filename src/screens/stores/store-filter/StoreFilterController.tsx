import {
  FilterListView,
  FilterOptionsController,
  useFilters,
  useFiltersHome,
} from '@/components/lists/filter-list';
import { t } from '@/core/locale';
import type { MetaDefinition, Store } from '@/core/records';
import { storeFilterCategories } from './store-filters';

interface StoreFilterControllerProps {
  metaDefinitions: readonly MetaDefinition[];
  stores: readonly Store[];
}

/** The fields by which the stores can be narrowed. */
export function StoreFilterController({ metaDefinitions, stores }: StoreFilterControllerProps) {
  const { refinedFilters } = useFilters();
  const open = useFiltersHome(Object.keys(refinedFilters).some((type) => type !== 'sortBy'));
  return (
    <FilterListView
      data={storeFilterCategories(metaDefinitions, stores)}
      inListOrder
      emptyTitle={t('screens.storeFilter.emptyScreen.title')}
      onPressRow={open}
    />
  );
}

/** The values of one field. */
export function StoreFilterListController() {
  return <FilterOptionsController emptyTitle={t('screens.storeFilter.emptyScreen.title')} />;
}
