import { camelCase } from '@/core/key-case';
import { getLocaleParam } from '@/core/locale';
import type { Category, Department } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { findDeep, getCategories, getCategoryPath } from '@/helpers/catalogue';

type Code = string | null | undefined;

/** A department, or under a top-level category one of its sub-categories. */
export interface Pill {
  key: string;
  name: string;
  department: Department;
  /** Absent for a department. */
  categoryCode?: Code;
  categories: readonly Category[];
}

/** The department that a top-level code names, or that holds the category of this code. */
function departmentOf(departments: readonly Department[], topLevelCode: string) {
  const [holder] = getCategoryPath({ departments, categoryCode: topLevelCode });
  return (
    departments.find(({ code }) => code === topLevelCode) ?? departments.find(({ code }) => code === holder)
  );
}

export function pillsOf(departments: readonly Department[], topLevelCode?: Code): Pill[] {
  if (!topLevelCode) {
    return departments.map((department) => ({
      key: `department-${department.id}`,
      name: department.name ?? '',
      department,
      categories: department.categories ?? [],
    }));
  }
  const department = departmentOf(departments, topLevelCode);
  if (!department) return [];
  return getCategories({ departments, parentCode: topLevelCode }).map(({ id, name, code, children }) => ({
    key: `category-${id}`,
    name: name ?? '',
    department,
    categoryCode: code,
    categories: children ?? [],
  }));
}

interface Grid {
  departments: readonly Department[];
  topLevelCode?: Code;
  selectedDepartmentId?: number;
  /** The present ordering period, whose priority categories come first. */
  slotCode: string;
}

export function tilesOf({ departments, topLevelCode, selectedDepartmentId, slotCode }: Grid) {
  const department = topLevelCode
    ? departmentOf(departments, topLevelCode)
    : (departments.find(({ id }) => id === selectedDepartmentId) ?? departments[0]);
  const all: Category[] = topLevelCode
    ? getCategories({ departments, parentCode: topLevelCode })
    : (department?.categories ?? []);
  const isPriority = ({ meta }: Category) => Boolean(meta?.firstPrioritySlotCode?.includes(slotCode));
  return { department, categories: [...all.filter(isPriority), ...all.filter((one) => !isPriority(one))] };
}

export const thumbnailOf = ({ meta, image }: Category) =>
  meta?.thumbnail?.[camelCase(String(getLocaleParam()))] ||
  meta?.thumbnail?.default ||
  image?.versions?.mobileThumbMedium;

const filtersOf = (departmentCodeEq: Code, categoryCodeEq: Code) => ({
  departmentCode: categoryCodeEq || departmentCodeEq,
  departmentCodeEq,
  categoryCodeEq,
});

/** The product list for a row of the accordion. */
export function listOfRow(
  departments: readonly Department[],
  departmentCode: Code,
  categoryCode?: Code,
): ParamsOf<'Products'> {
  const nameOf = (code: Code) => code && findDeep(departments, [{ code }])[0]?.name;
  return {
    title: nameOf(categoryCode) || nameOf(departmentCode) || '',
    filters: filtersOf(departmentCode, categoryCode),
  };
}

/** The product list for a tile: a category with several children opens with the first of them chosen. */
export function listOfTile(
  { name, code, children }: Category,
  department?: Department,
): ParamsOf<'Products'> {
  const [first, second] = children ?? [];
  const refined = first && second && { refinedFilters: { categoryCodeEq: [{ code: first.code }] } };
  return { title: name ?? '', filters: { ...filtersOf(department?.code, code), ...refined } };
}
