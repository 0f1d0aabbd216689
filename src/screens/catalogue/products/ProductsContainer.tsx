import { setFavouriteAction } from '@/core/actions';
import { useNavigator, useRouteParams } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import { SystemSettingService } from '@/core/settings';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getDefaultSortOption } from '@/helpers/sorting';
import { ProductsController } from './ProductsController';
import { findListName, getDefaultRefinedFilters, getInitialTab, getRouteFilters } from './search-filters';
import { getListOptions } from './theme-config';

/** Shows the products of a department, brand or label, or search results. */
export function ProductsContainer() {
  const { title, filters = {}, searchMode = false } = useRouteParams<'Products'>();
  const navigator = useNavigator<'Products'>();
  const dispatch = useAppDispatch();
  const shopCode = useAppSelector(({ shop }) => shop.code);
  const departmentCode = useAppSelector(({ department }) => department.currentDeptCode);
  const departments = useAppSelector(({ department }) => department.departments);
  const orderMethod = useAppSelector(OrderMethodService.getOrderMethod);
  const defaultSortOption = getDefaultSortOption(filters.sortBy);

  // Use a separate key for each list. When the customer opens another list, the app reuses this route, and
  // the new key resets the selected sort order and filters.
  const { keywords: _keywords, ...listFilters } = filters;
  const listKey = JSON.stringify(listFilters);
  return (
    <ProductsController
      key={listKey}
      listKey={listKey}
      title={title}
      fallbackTitle={title ? undefined : findListName(departments, filters)}
      filters={getRouteFilters(filters, { shopCode, departmentCode }, defaultSortOption)}
      defaultRefinedFilters={getDefaultRefinedFilters(filters.refinedFilters, defaultSortOption)}
      // Without visible tabs, customers couldn't deselect the preselected subcategory.
      initialTab={getListOptions().enableCategoryList ? getInitialTab(filters.refinedFilters) : undefined}
      searchMode={searchMode || 'keywords' in filters}
      orderMethod={orderMethod}
      soldOutOverrideAllLabels={SystemSettingService.get(
        'custom_label.sold_out_label_override_all_existing_labels',
        false,
      )}
      // Add the keywords to the URL, so that reloading the page repeats the search.
      onSearch={(keywords) => navigator.setParams({ filters: { ...filters, keywords } })}
      setFavouriteAction={(favourite) => dispatch(setFavouriteAction(favourite))}
    />
  );
}
