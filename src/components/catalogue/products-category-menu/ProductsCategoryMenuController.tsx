import { useCallback, useEffect, useRef, useState } from 'react';
import { fetchCategoriesAll } from '@/api/endpoints/taxonomy';
import { useRequestScope } from '@/api/scope';
import { t } from '@/core/locale';
import type { Category } from '@/core/records';
import type { RouteFilters } from '@/core/routes';
import { alertErrorMessage } from '@/helpers/errors';
import { type CategoryTab, ProductsCategoryMenu } from './ProductsCategoryMenu';
import { ProductsCategoryMenuLoader } from './ProductsCategoryMenuLoader';

export interface ProductsCategoryMenuControllerProps {
  /** The filters of the list; its department or category is the one whose categories are offered. */
  filters?: RouteFilters;
  /** The chosen category; null when another filter decides about categories and no tab is to be marked. */
  selected?: CategoryTab | null;
  /** Without a category the list shows them all again. */
  onSelect: (category?: CategoryTab) => void;
  /** Identifies the list's search; a new search retries categories that failed to load. */
  search?: string;
  /** The list shows a failure of its own, so the menu needs no alert. */
  isListFailed?: boolean;
}

const everything = (): CategoryTab => ({ name: t('screens.productFilter.all', { filterName: '' }).trim() });

// The alert waits this long, in case the list fails too and shows the same message.
const MENU_TIMEOUT = 500;

/** The subcategory tabs above a product list. */
export function ProductsCategoryMenuController({
  filters = {},
  selected,
  onSelect,
  search,
  isListFailed = false,
}: ProductsCategoryMenuControllerProps) {
  const departmentCodeEq = filters.departmentCodeEq ?? filters.departmentCode;
  const parentCodeEq = filters.categoryCodeEq ?? filters.categoryCode;
  const scope = useRequestScope();
  const [categories, setCategories] = useState<Category[]>();
  const hasFailed = useRef(false);
  const isQuiet = useRef(isListFailed);
  isQuiet.current = isListFailed;

  const load = useCallback(() => {
    hasFailed.current = false;
    scope.cancel();
    setCategories(undefined);
    // A list without department or category has no subcategories.
    if (!departmentCodeEq && !parentCodeEq) return setCategories([]);
    const wanted = Object.entries({ departmentCodeEq, parentCodeEq }).filter(([, code]) => code);
    fetchCategoriesAll({ filters: Object.fromEntries(wanted) }, scope).then(
      (reply) => setCategories(reply.categories ?? []),
      (failure) => {
        // Cancelled by a newer load.
        if (!failure) return;
        hasFailed.current = true;
        setCategories([]);
        setTimeout(() => {
          if (!isQuiet.current && !scope.isClosed()) alertErrorMessage(failure);
        }, MENU_TIMEOUT);
      },
    );
  }, [scope, departmentCodeEq, parentCodeEq]);
  useEffect(load, [load]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each search is a new attempt
  useEffect(() => {
    if (hasFailed.current) load();
  }, [load, search]);

  if (!categories) return <ProductsCategoryMenuLoader />;
  if (!categories.length) return null;
  return (
    <ProductsCategoryMenu
      categories={[everything(), ...categories]}
      selected={selected}
      onSelect={(category) => onSelect(category.code ? category : undefined)}
    />
  );
}
