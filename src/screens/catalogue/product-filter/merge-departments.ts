import type { FilterOption } from '@/components/lists/filter-list';
import { t } from '@/core/locale';

interface DepartmentOptions {
  department?: string | null;
  categories: readonly FilterOption[];
}

type OptionName = FilterOption['name'];

const getAllNames = (options: readonly FilterOption[]): OptionName[] =>
  options.flatMap(({ name, children }) => [name, ...getAllNames(children ?? [])]);

/** Returns the names that occur in more than one list. */
function findSharedNames(lists: readonly OptionName[][]) {
  const seenNames = new Set<OptionName>();
  const sharedNames = new Set<OptionName>();
  for (const name of lists.flatMap((names) => [...new Set(names)])) {
    if (seenNames.has(name)) sharedNames.add(name);
    seenNames.add(name);
  }
  return sharedNames;
}

/**
 * Merges the categories of several departments into one list. Adds the department to names that occur in more
 * than one department, such as "Shoes (Women)". Subcategories only get the department in their `summaryName`,
 * because the title of their list already shows which category they belong to.
 */
export function mergeDepartments(departments: readonly DepartmentOptions[]): FilterOption[] {
  const sharedRowNames = findSharedNames(
    departments.map(({ categories }) => categories.map(({ name }) => name)),
  );
  const sharedNames = findSharedNames(departments.map(({ categories }) => getAllNames(categories)));

  return departments.flatMap(({ department, categories }) => {
    const addDepartment = (name: OptionName, ambiguousNames: ReadonlySet<OptionName>) =>
      name && department && ambiguousNames.has(name)
        ? t('screens.productFilter.categoryInDepartment', { category: name, department })
        : name;
    const addSummaryNames = (options: readonly FilterOption[]): FilterOption[] =>
      options.map((option) => ({
        ...option,
        summaryName: addDepartment(option.name, sharedNames),
        children: addSummaryNames(option.children ?? []),
      }));
    return addSummaryNames(categories).map((row) => ({
      ...row,
      name: addDepartment(row.name, sharedRowNames),
    }));
  });
}
