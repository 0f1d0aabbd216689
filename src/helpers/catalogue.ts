import { logger } from '@/core/logger';
import type { Category, Department, Json } from '@/core/records';

type Departments = readonly Department[] | null;

/**
 * Returns the path from the top level to the first matching category, or an empty array if none matches.
 * Checks all siblings before their children.
 */
function findPath(categories: Category['children'], isMatch: (category: Category) => boolean): Category[] {
  const matchingCategory = categories?.find(isMatch);
  if (matchingCategory) return [matchingCategory];
  for (const category of categories ?? []) {
    const childPath = findPath(category.children, isMatch);
    if (childPath.length) return [category, ...childPath];
  }
  return [];
}

function findCategory(departments: Departments | undefined, isMatch: (category: Category) => boolean) {
  for (const department of departments ?? []) {
    const path = findPath(department.categories, isMatch);
    if (path.length) return { department, path, category: path.at(-1)! };
  }
  return undefined;
}

/**
 * Returns the subcategories of a department or category. If the parent is a category, adds the `department`
 * to each subcategory.
 */
export function getCategories({
  departments,
  parentCode,
}: {
  departments?: Departments;
  parentCode?: string | null;
}): (Category & { department?: Department })[] {
  const parentDepartment = departments?.find(({ code }) => code === parentCode);
  if (parentDepartment) return parentDepartment.categories ?? [];
  const match = findCategory(departments, ({ code }) => code === parentCode);
  return (match?.category.children ?? []).map((child) => ({ ...child, department: match?.department }));
}

export const getCategoryById = ({
  departments,
  categoryId,
}: {
  departments?: Departments;
  categoryId?: Json;
}): Category | undefined => findCategory(departments, ({ id }) => id === categoryId)?.category;

/** Returns the codes along the path from the department to the category. */
export function getCategoryPath({
  departments,
  categoryCode,
}: {
  departments?: Departments;
  categoryCode?: string | null;
}): string[] {
  const match = findCategory(departments, ({ code }) => code === categoryCode);
  return match ? [match.department, ...match.path].map(({ code }) => code ?? '') : [];
}

type ChildLists<Node> = { [Field in 'data' | 'children' | 'categories']?: readonly Node[] | null };

/**
 * Returns all nodes whose code matches one of the records. `key` is the name of the record field that
 * contains the code. Does not search the children of a matching node.
 */
export function findDeep<Node extends { code?: string | null } & ChildLists<Json>>(
  tree: readonly Node[] | null | undefined,
  records: readonly Json[],
  key = 'code',
): Node[] {
  return (tree ?? []).flatMap((node) =>
    records.some((record) => record?.[key] === node.code)
      ? [node]
      : findDeep(node.data ?? node.children ?? node.categories, records, key),
  );
}

export interface ShoppableNode {
  id: number;
  code?: string | null;
  name?: string | null;
  meta?: Category['meta'];
  children?: ShoppableNode[];
}

/**
 * Returns the subcategories that the product filter offers for a department or category. If
 * `categoriesWithItem` is not empty, omits all categories that are not in that list. If a subcategory has
 * several children, adds an "all" entry above them.
 */
export function getShoppableCategories({
  categoryCode = '',
  categoriesWithItem = [],
  departments = [],
  translate = (_, { filterName }) => filterName,
}: {
  categoryCode?: string;
  categoriesWithItem?: readonly { id: number }[];
  departments?: readonly Department[];
  translate?: (key: 'all', values: { filterName: string }) => string;
}): ShoppableNode[] {
  const shoppableIds = new Set(categoriesWithItem.map(({ id }) => id));

  const createAllEntry = ({ id, code, name }: Department | Category): ShoppableNode => ({
    id,
    code,
    name: translate('all', { filterName: name ?? '' }),
  });
  const createNodes = (categories?: readonly Category[] | null): ShoppableNode[] =>
    (categories ?? [])
      .filter(({ id }) => !shoppableIds.size || shoppableIds.has(id))
      .map((category) => {
        const { id, code, name, meta } = category;
        const children = createNodes(category.children);
        return {
          id,
          code,
          name,
          meta,
          children: children.length > 1 ? [createAllEntry(category), ...children] : children,
        };
      });

  try {
    const tree = departments.map((department) => {
      const { id, code, name, categories } = department;
      return { id, code, name, children: [createAllEntry(department), ...createNodes(categories)] };
    });
    const children = findDeep<ShoppableNode>(tree, [{ code: categoryCode }])[0]?.children ?? [];
    return children.length > 1 ? children.slice(1) : children;
  } catch (error) {
    logger.error('Cannot build the category choices for the product filter', error);
    return [];
  }
}
