import { camelCase } from '@/core/key-case';
import { getLocaleParam } from '@/core/locale';
import type { Category, Department } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { findDeep, getCategories, getCategoryPath } from '@/helpers/catalogue';

type Code = string | null | undefined;

/** A department, or a subcategory if the menu is limited to a top-level category. */
export interface Pill {
  key: string;
  name: string;
  department: Department;
  /** Missing if the pill is a department. */
  categoryCode?: Code;
  categories: readonly Category[];
}

/** Finds the department with this code, or the department that contains the category with this code. */
function findDepartment(departments: readonly Department[], topLevelCode: string) {
  const [departmentCode] = getCategoryPath({ departments, categoryCode: topLevelCode });
  return (
    departments.find(({ code }) => code === topLevelCode) ??
    departments.find(({ code }) => code === departmentCode)
  );
}

export function getPills(departments: readonly Department[], topLevelCode?: Code): Pill[] {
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

interface GridOptions {
  departments: readonly Department[];
  topLevelCode?: Code;
  selectedDepartmentId?: number;
  /** The current ordering period. Its priority categories come first. */
  slotCode: string;
}

export function getCategoryGrid({ departments, topLevelCode, selectedDepartmentId, slotCode }: GridOptions) {
  const department = topLevelCode
    ? findDepartment(departments, topLevelCode)
    : (departments.find(({ id }) => id === selectedDepartmentId) ?? departments[0]);
  const allCategories: Category[] = topLevelCode
    ? getCategories({ departments, parentCode: topLevelCode })
    : (department?.categories ?? []);
  const isPriority = ({ meta }: Category) => Boolean(meta?.firstPrioritySlotCode?.includes(slotCode));
  return {
    department,
    categories: [
      ...allCategories.filter(isPriority),
      ...allCategories.filter((category) => !isPriority(category)),
    ],
  };
}

export const getThumbnailUrl = ({ meta, image }: Category) =>
  meta?.thumbnail?.[camelCase(String(getLocaleParam()))] ||
  meta?.thumbnail?.default ||
  image?.versions?.mobileThumbMedium;

const getListFilters = (departmentCodeEq: Code, categoryCodeEq: Code) => ({
  departmentCode: categoryCodeEq || departmentCodeEq,
  departmentCodeEq,
  categoryCodeEq,
});

/** Returns the route parameters for the product list that a row of the accordion opens. */
export function getRowParams(
  departments: readonly Department[],
  departmentCode: Code,
  categoryCode?: Code,
): ParamsOf<'Products'> {
  const nameOf = (code: Code) => code && findDeep(departments, [{ code }])[0]?.name;
  return {
    title: nameOf(categoryCode) || nameOf(departmentCode) || '',
    filters: getListFilters(departmentCode, categoryCode),
  };
}

/**
 * Returns the route parameters for the product list that a tile opens. If its category has several
 * subcategories, the first one is preselected.
 */
export function getTileParams(
  { name, code, children }: Category,
  department?: Department,
): ParamsOf<'Products'> {
  const [first, second] = children ?? [];
  const preselection = first && second && { refinedFilters: { categoryCodeEq: [{ code: first.code }] } };
  return { title: name ?? '', filters: { ...getListFilters(department?.code, code), ...preselection } };
}
