import { useEffect } from 'react';
import { PagedListFooter, usePagedList } from '@/components/lists/paged-list';
import { useNavigator, useRouteParams } from '@/core/navigator';
import { getChildOptions } from './FilterListRow';
import { FilterListView } from './FilterListView';
import { useFilters } from './filter-context';
import type { FilterListItem, FilterOption } from './types';

const NO_OPTIONS: FilterOption[] = [];

/** Lists the options of a filter type, or of a group within it. */
export function FilterOptionsController({ emptyTitle }: { emptyTitle?: string }) {
  const navigator = useNavigator<'FilterCategory'>();
  const {
    id = '',
    data = NO_OPTIONS,
    next,
    filterType = '',
    allowEmpty = true,
  } = useRouteParams<'FilterCategory'>();
  const { refinedFilters, setFilter, clearFilter } = useFilters();
  // The previous screen has already loaded the first page of options, so start with that page.
  const list = usePagedList(id, async () => ({ [id]: data as FilterOption[], next }), {
    enabled: Boolean(next),
  });

  const canClear = filterType !== 'sortBy' && Boolean(refinedFilters[filterType]?.length);
  useEffect(() => {
    navigator.setParams({ onClear: canClear ? () => clearFilter(filterType) : undefined });
  }, [navigator, canClear, filterType, clearFilter]);

  function handlePressRow(option: FilterListItem) {
    const children = getChildOptions(option);
    const { code, name, summaryName = name } = option as FilterOption;
    if (children.length) {
      navigator.push('FilterCategory', { id: String(code), code, name, data: children, filterType });
      return;
    }
    const [firstChoice, secondChoice] = refinedFilters[filterType] ?? [];
    const isOnlySelectedOption = firstChoice?.code === code && !secondChoice;
    if (!isOnlySelectedOption || allowEmpty) setFilter(filterType, { code, name: summaryName });
  }

  return (
    <FilterListView
      data={list.items.length ? list.items : data}
      filterType={filterType}
      emptyTitle={emptyTitle}
      onPressRow={handlePressRow}
      onEndReached={list.onEndReached}
      footer={next ? <PagedListFooter list={list} /> : undefined}
    />
  );
}
