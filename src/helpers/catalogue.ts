import { logger } from '@/core/logger';
import type { Category, Department, Json } from '@/core/records';

type Departments = readonly Department[] | null;

/** The path from the top level down to the wanted category. Each level is searched fully before its children. */
function pathTo(categories: Category['children'], isWanted: (category: Category) => boolean): Category[] {
  const here = categories?.find(isWanted);
  if (here) return [here];
  for (const category of categories ?? []) {
    const below = pathTo(category.children, isWanted);
    if (below.length) return [category, ...below];
  }
  return [];
}

function findCategory(departments: Departments | undefined, isWanted: (category: Category) => boolean) {
  for (const department of departments ?? []) {
    const path = pathTo(department.categories, isWanted);
    if (path.length) return { department, path, category: path.at(-1)! };
  }
  return undefined;
}

/** The children of a department or a category; a category's children also carry their department. */
export function getCategories({
  departments,
  parentCode,
}: {
  departments?: Departments;
  parentCode?: string | null;
}): (Category & { department?: Department })[] {
  const named = departments?.find(({ code }) => code === parentCode);
  if (named) return named.categories ?? [];
  const found = findCategory(departments, ({ code }) => code === parentCode);
  return (found?.category.children ?? []).map((child) => ({ ...child, department: found?.department }));
}

export const getCategoryById = ({
  departments,
  categoryId,
}: {
  departments?: Departments;
  categoryId?: Json;
}): Category | undefined => findCategory(departments, ({ id }) => id === categoryId)?.category;

/** The codes from the department down to the category. */
export function getCategoryPath({
  departments,
  categoryCode,
}: {
  departments?: Departments;
  categoryCode?: string | null;
}): string[] {
  const found = findCategory(departments, ({ code }) => code === categoryCode);
  return found ? [found.department, ...found.path].map(({ code }) => code ?? '') : [];
}

type Branches<Node> = { [Field in 'data' | 'children' | 'categories']?: readonly Node[] | null };

/** The nodes that match a wanted record; the search does not descend into a match. */
export function findDeep<Node extends { code?: string | null } & Branches<Json>>(
  tree: readonly Node[] | null | undefined,
  wanted: readonly Json[],
  key = 'code',
): Node[] {
  return (tree ?? []).flatMap((node) =>
    wanted.some((record) => record?.[key] === node.code)
      ? [node]
      : findDeep(node.data ?? node.children ?? node.categories, wanted, key),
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
 * The product filter's choices below a department or category: those with products, or all when that is
 * unknown. Deeper levels with several choices start with an "all" entry.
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
  const shoppable = new Set(categoriesWithItem.map(({ id }) => id));

  const all = ({ id, code, name }: Department | Category): ShoppableNode => ({
    id,
    code,
    name: translate('all', { filterName: name ?? '' }),
  });
  const nodes = (categories?: readonly Category[] | null): ShoppableNode[] =>
    (categories ?? [])
      .filter(({ id }) => !shoppable.size || shoppable.has(id))
      .map((category) => {
        const { id, code, name, meta } = category;
        const children = nodes(category.children);
        return {
          id,
          code,
          name,
          meta,
          children: children.length > 1 ? [all(category), ...children] : children,
        };
      });

  try {
    const tree = departments.map((department) => {
      const { id, code, name, categories } = department;
      return { id, code, name, children: [all(department), ...nodes(categories)] };
    });
    const children = findDeep<ShoppableNode>(tree, [{ code: categoryCode }])[0]?.children ?? [];
    return children.length > 1 ? children.slice(1) : children;
  } catch (error) {
    logger.error('getShoppableCategories error: ', error);
    return [];
  }
}
