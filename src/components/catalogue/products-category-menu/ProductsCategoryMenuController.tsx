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
  /** Names the search of the list: with a new one, categories that could not be loaded are asked for again. */
  search?: string;
  /** Whether the list says already that nothing can be loaded. */
  isListFailed?: boolean;
}

const everything = (): CategoryTab => ({ name: t('screens.productFilter.all', { filterName: '' }).trim() });

// Time for the list to fail as well: then one message is enough.
const MENU_TIMEOUT = 500;

/** The categories below that of a product list, to narrow it by one press. */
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
    // Without a place in the tree there is nothing below it.
    if (!departmentCodeEq && !parentCodeEq) return setCategories([]);
    const wanted = Object.entries({ departmentCodeEq, parentCodeEq }).filter(([, code]) => code);
    fetchCategoriesAll({ filters: Object.fromEntries(wanted) }, scope).then(
      (reply) => setCategories(reply.categories ?? []),
      (failure) => {
        // A newer load has taken its place.
        if (!failure) return;
        hasFailed.current = true;
        setCategories([]);
        setTimeout(() => {
          if (!isQuiet.current && !scope.closed()) alertErrorMessage(failure);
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
