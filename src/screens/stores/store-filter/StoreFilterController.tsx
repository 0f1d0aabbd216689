import {
  FilterListView,
  FilterOptionsController,
  useFilters,
  useFiltersHome,
} from '@/components/lists/filter-list';
import { t } from '@/core/locale';
import type { MetaDefinition, Store } from '@/core/records';
import { getStoreFilterCategories } from './store-filters';

interface StoreFilterControllerProps {
  metaDefinitions: readonly MetaDefinition[];
  stores: readonly Store[];
}

/** Shows the available store filters, such as brand and cuisine. */
export function StoreFilterController({ metaDefinitions, stores }: StoreFilterControllerProps) {
  const { refinedFilters } = useFilters();
  const openFilter = useFiltersHome(Object.keys(refinedFilters).some((type) => type !== 'sortBy'));
  return (
    <FilterListView
      data={getStoreFilterCategories(metaDefinitions, stores)}
      inListOrder
      emptyTitle={t('screens.storeFilter.emptyScreen.title')}
      onPressRow={openFilter}
    />
  );
}

/** Shows the options of the selected filter, such as all cuisines. */
export function StoreFilterListController() {
  return <FilterOptionsController emptyTitle={t('screens.storeFilter.emptyScreen.title')} />;
}
