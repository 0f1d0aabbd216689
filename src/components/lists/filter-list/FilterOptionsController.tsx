import { useEffect } from 'react';
import { PagedListFooter, usePagedList } from '@/components/lists/paged-list';
import { useNavigator, useRouteParams } from '@/core/navigator';
import { childrenOf } from './FilterListRow';
import { FilterListView } from './FilterListView';
import { useFilters } from './filter-context';
import type { FilterOption, Listed } from './types';

const NOTHING: FilterOption[] = [];

/** The page that lists the options of one filter type or category. */
export function FilterOptionsController({ emptyTitle }: { emptyTitle?: string }) {
  const navigator = useNavigator<'FilterCategory'>();
  const {
    id = '',
    data = NOTHING,
    next,
    filterType = '',
    allowEmpty = true,
  } = useRouteParams<'FilterCategory'>();
  const { refinedFilters, setFilter, clearFilter } = useFilters();
  // The previous screen has already loaded the first page of options.
  const list = usePagedList(id, async () => ({ [id]: data as FilterOption[], next }), {
    enabled: Boolean(next),
  });

  const canClear = filterType !== 'sortBy' && Boolean(refinedFilters[filterType]?.length);
  useEffect(() => {
    navigator.setParams({ onClear: canClear ? () => clearFilter(filterType) : undefined });
  }, [navigator, canClear, filterType, clearFilter]);

  function choose(option: Listed) {
    const children = childrenOf(option);
    const { code, name } = option as FilterOption;
    if (children.length) {
      navigator.push('FilterCategory', { id: String(code), code, name, data: children, filterType });
      return;
    }
    const [only, second] = refinedFilters[filterType] ?? [];
    const isLast = only?.code === code && !second;
    if (!isLast || allowEmpty) setFilter(filterType, { code, name });
  }

  return (
    <FilterListView
      data={list.items.length ? list.items : data}
      filterType={filterType}
      emptyTitle={emptyTitle}
      onPressRow={choose}
      onEndReached={list.onEndReached}
      footer={next ? <PagedListFooter list={list} /> : undefined}
    />
  );
}
