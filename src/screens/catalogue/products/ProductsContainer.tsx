import { setFavouriteAction } from '@/core/actions';
import { useNavigator, useRouteParams } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import { SystemSettingService } from '@/core/settings';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getDefaultSortOption } from '@/helpers/sorting';
import { ProductsController } from './ProductsController';
import { defaultRefinedFiltersOf, givenTabOf, routeFiltersOf } from './search-filters';

/** One screen for every list of products: a department, a brand, a label, or what a search finds. */
export function ProductsContainer() {
  const { title, filters = {}, searchMode = false } = useRouteParams<'Products'>();
  const navigator = useNavigator<'Products'>();
  const dispatch = useAppDispatch();
  const shopCode = useAppSelector(({ shop }) => shop.code);
  const departmentCode = useAppSelector(({ department }) => department.currentDeptCode);
  const orderMethod = useAppSelector(OrderMethodService.getOrderMethod);
  const sorting = getDefaultSortOption(filters.sortBy);

  // Opening another list reuses this route, so the key resets the old list's sort order and filters.
  const { keywords: _keywords, ...listed } = filters;
  const name = JSON.stringify(listed);
  return (
    <ProductsController
      key={name}
      name={name}
      title={title}
      filters={routeFiltersOf(filters, { shopCode, departmentCode }, sorting)}
      defaultRefinedFilters={defaultRefinedFiltersOf(filters.refinedFilters, sorting)}
      givenTab={givenTabOf(filters.refinedFilters)}
      searchMode={searchMode || 'keywords' in filters}
      orderMethod={orderMethod}
      soldOutOverrideAllLabels={SystemSettingService.get(
        'custom_label.sold_out_label_override_all_existing_labels',
        false,
      )}
      // Puts the keywords into the URL, so that a reload repeats the search.
      onSearch={(keywords) => navigator.setParams({ filters: { ...filters, keywords } })}
      setFavouriteAction={(favourite) => dispatch(setFavouriteAction(favourite))}
    />
  );
}
