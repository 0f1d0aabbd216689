import { useCallback, useEffect, useRef, useState } from 'react';
import { fetchCategoriesAll } from '@/api/endpoints/taxonomy';
import { useRequestScope } from '@/api/scope';
import { t } from '@/core/locale';
import type { Category } from '@/core/records';
import type { RouteFilters } from '@/core/routes';
import { alertErrorMessage } from '@/helpers/errors';
import { useLatest } from '@/platform/use-latest';
import { type CategoryTab, ProductsCategoryMenu } from './ProductsCategoryMenu';
import { ProductsCategoryMenuLoader } from './ProductsCategoryMenuLoader';

export interface ProductsCategoryMenuControllerProps {
  /**
   * The product list's filters. If they include a department or category, the menu shows its subcategories.
   */
  filters?: RouteFilters;
  /**
   * The selected category. Null highlights no tab, for example after the customer has selected a different
   * category in the filter modal.
   */
  selected?: CategoryTab | null;
  /** Called without a category when the customer selects the tab for all products. */
  onSelect: (category?: CategoryTab) => void;
  /** Identifies the product list's search. A new search also retries categories that failed to load. */
  searchChecksum?: string;
  /** Whether the product list failed to load. The list shows its own error, so the menu shows no alert. */
  hasListFailed?: boolean;
}

const createAllProductsTab = (): CategoryTab => ({
  name: t('screens.productFilter.all', { filterName: '' }).trim(),
});

// Wait before showing an alert, in case the product list fails too and shows the same message.
const ALERT_DELAY = 500;

/** Shows tabs above a product list, which filter the products by subcategory. */
export function ProductsCategoryMenuController({
  filters = {},
  selected,
  onSelect,
  searchChecksum,
  hasListFailed = false,
}: ProductsCategoryMenuControllerProps) {
  const departmentCodeEq = filters.departmentCodeEq ?? filters.departmentCode;
  const parentCodeEq = filters.categoryCodeEq ?? filters.categoryCode;
  const scope = useRequestScope();
  const [categories, setCategories] = useState<Category[]>();
  const hasCategoryRequestFailedRef = useRef(false);
  const hasListFailedRef = useLatest(hasListFailed);

  const loadCategories = useCallback(() => {
    hasCategoryRequestFailedRef.current = false;
    scope.cancel();
    setCategories(undefined);
    // Without a department or category filter, there are no subcategories to load.
    if (!departmentCodeEq && !parentCodeEq) return setCategories([]);
    const categoryFilters = Object.entries({ departmentCodeEq, parentCodeEq }).filter(([, code]) => code);
    fetchCategoriesAll({ filters: Object.fromEntries(categoryFilters) }, scope).then(
      (response) => setCategories(response.categories ?? []),
      (failure) => {
        // Do nothing if a newer request has cancelled this request.
        if (!failure) return;
        hasCategoryRequestFailedRef.current = true;
        setCategories([]);
        setTimeout(() => {
          if (!hasListFailedRef.current && !scope.isClosed()) alertErrorMessage(failure);
        }, ALERT_DELAY);
      },
    );
  }, [scope, departmentCodeEq, parentCodeEq]);
  useEffect(loadCategories, [loadCategories]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new search retries a failed request
  useEffect(() => {
    if (hasCategoryRequestFailedRef.current) loadCategories();
  }, [loadCategories, searchChecksum]);

  if (!categories) return <ProductsCategoryMenuLoader />;
  if (!categories.length) return null;
  return (
    <ProductsCategoryMenu
      categories={[createAllProductsTab(), ...categories]}
      selected={selected}
      onSelect={(category) => onSelect(category.code ? category : undefined)}
    />
  );
}
