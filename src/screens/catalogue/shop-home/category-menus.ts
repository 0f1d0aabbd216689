import { camelCase } from '@/core/key-case';
import { getLocaleParam } from '@/core/locale';
import type { Category, Department } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { findDeep, getCategories, getCategoryPath } from '@/helpers/catalogue';

type NullableCode = string | null | undefined;

/** A pill in the category menu. Represents a department, or a category if `topLevelCode` limits the menu. */
export interface Pill {
  key: string;
  name: string;
  department: Department;
  /** Missing if the pill represents a department. */
  categoryCode?: NullableCode;
  categories: readonly Category[];
}

/** Finds the department that has this code or contains the category with this code. */
function findDepartment(departments: readonly Department[], topLevelCode: string) {
  const [departmentCode] = getCategoryPath({ departments, categoryCode: topLevelCode });
  return (
    departments.find(({ code }) => code === topLevelCode) ??
    departments.find(({ code }) => code === departmentCode)
  );
}

export function getPills(departments: readonly Department[], topLevelCode?: NullableCode): Pill[] {
  if (!topLevelCode) {
    return departments.map((department) => ({
      key: `department-${department.id}`,
      name: department.name ?? '',
      department,
      categories: department.categories ?? [],
    }));
  }
  const department = findDepartment(departments, topLevelCode);
  if (!department) return [];
  return getCategories({ departments, parentCode: topLevelCode }).map(({ id, name, code, children }) => ({
    key: `category-${id}`,
    name: name ?? '',
    department,
    categoryCode: code,
    categories: children ?? [],
  }));
}

interface CategoryGridOptions {
  departments: readonly Department[];
  /** The department or category to which the menu is limited. Missing if the menu shows all departments. */
  topLevelCode?: NullableCode;
  selectedDepartmentId?: number;
  /** The code of the current ordering period, such as lunch. The period's priority categories come first. */
  slotCode: string;
}

export function getCategoryGrid({
  departments,
  topLevelCode,
  selectedDepartmentId,
  slotCode,
}: CategoryGridOptions) {
  const department = topLevelCode
    ? findDepartment(departments, topLevelCode)
    : (departments.find(({ id }) => id === selectedDepartmentId) ?? departments[0]);
  const allCategories: Category[] = topLevelCode
    ? getCategories({ departments, parentCode: topLevelCode })
    : (department?.categories ?? []);
  const isPriorityCategory = ({ meta }: Category) => Boolean(meta?.firstPrioritySlotCode?.includes(slotCode));
  return {
    department,
    categories: [
      ...allCategories.filter(isPriorityCategory),
      ...allCategories.filter((category) => !isPriorityCategory(category)),
    ],
  };
}

export const getThumbnailUrl = ({ meta, image }: Category) =>
  meta?.thumbnail?.[camelCase(String(getLocaleParam()))] ||
  meta?.thumbnail?.default ||
  image?.versions?.mobileThumbMedium;

const getListFilters = (departmentCodeEq: NullableCode, categoryCodeEq: NullableCode) => ({
  departmentCode: categoryCodeEq || departmentCodeEq,
  departmentCodeEq,
  categoryCodeEq,
});

/** Returns the route parameters for the product list that an accordion row opens. */
export function getRowParams(
  departments: readonly Department[],
  departmentCode: NullableCode,
  categoryCode?: NullableCode,
): ParamsOf<'Products'> {
  const nameOf = (code: NullableCode) => code && findDeep(departments, [{ code }])[0]?.name;
  return {
    title: nameOf(categoryCode) || nameOf(departmentCode) || '',
    filters: getListFilters(departmentCode, categoryCode),
  };
}

/**
 * Returns the route parameters for the product list that a tile opens. If the tile's category has several
 * subcategories, the first one is preselected.
 */
export function getTileParams(
  { name, code, children }: Category,
  department?: Department,
): ParamsOf<'Products'> {
  const [first, second] = children ?? [];
  const preselectedFilters = first &&
    second && { refinedFilters: { categoryCodeEq: [{ code: first.code }] } };
  return { title: name ?? '', filters: { ...getListFilters(department?.code, code), ...preselectedFilters } };
}
