/*
 * Gathers the input of the filter modal's first screen from the route and the store. The current
 * shop and department serve as defaults, and the filters of the parent route override them.
 */
import { useParentRouteParams } from '@/core/navigator';
import type { RouteFilters } from '@/core/routes';
import { useAppSelector } from '@/core/store';
import { ProductFilterController } from './ProductFilterController';

/**
 * Needed because these filters are spread over the defaults: an undefined `departmentCode` would
 * otherwise erase the one from the store. Values such as 0 and false are kept.
 */
const removeEmptyFilters = (filters: RouteFilters = {}) =>
  Object.fromEntries(
    Object.entries(filters).filter(([, value]) => value !== undefined && value !== null && value !== ''),
  );

export function ProductFilterContainer() {
  const routeFilters = useParentRouteParams<'ProductFilterModal'>('ProductFilterModal')?.filters;
  const shopCode = useAppSelector(({ shop }) => shop.code);
  const departmentCode = useAppSelector(({ department }) => department.currentDeptCode);
  const departments = useAppSelector(({ department }) => department.departments);
  const settings = useAppSelector(({ systemSetting }) => systemSetting.systemSettings);
  return (
    <ProductFilterController
      filters={{ shopCode, departmentCode, ...removeEmptyFilters(routeFilters) }}
      departments={departments}
      settings={settings}
    />
  );
}
