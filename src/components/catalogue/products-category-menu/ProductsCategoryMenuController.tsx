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
  /** The filters of the product list. The menu shows subcategories of the filtered department or category. */
  filters?: RouteFilters;
  /**
   * The selected category. Set this to null to highlight no tab if a category from the filter modal overrides
   * the tabs.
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

/** The tabs above a product list that filter it by subcategory. */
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
  const hasFailedRef = useRef(false);
  const hasListFailedRef = useLatest(hasListFailed);

  const loadCategories = useCallback(() => {
    hasFailedRef.current = false;
    scope.cancel();
    setCategories(undefined);
    // Skip the request for a list without a department or category, which has no subcategories.
    if (!departmentCodeEq && !parentCodeEq) return setCategories([]);
    const categoryFilters = Object.entries({ departmentCodeEq, parentCodeEq }).filter(([, code]) => code);
    fetchCategoriesAll({ filters: Object.fromEntries(categoryFilters) }, scope).then(
      (response) => setCategories(response.categories ?? []),
      (failure) => {
        // Ignore a request that a newer request has cancelled.
        if (!failure) return;
        hasFailedRef.current = true;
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
    if (hasFailedRef.current) loadCategories();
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
