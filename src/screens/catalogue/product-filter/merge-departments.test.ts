/*
 * Tests how the category lists of several departments become one list, and which names get the
 * department added. The options are plain objects with names and children, and the results are
 * compared by display name and summary name.
 */
import type { FilterOption } from '@/components/lists/filter-list';
import { mergeDepartments } from './merge-departments';

const createOption = (name: string, ...children: FilterOption[]): FilterOption => ({ name, children });
const getNames = (options?: readonly FilterOption[]) => options?.map(({ name }) => name);

test('adds the department only to names that occur in several departments', () => {
  // Women lists "Sale" twice, which still counts as one department. "Dresses" is a row only in
  // Women, because Men has it one level down. The last department is null, so its "Shoes" stays
  // plain.
  const options = mergeDepartments([
    { department: 'Women', categories: ['Shoes', 'Dresses', 'Sale', 'Sale'].map((name) => ({ name })) },
    {
      department: 'Men',
      categories: [createOption('Shoes'), createOption('Suits', createOption('Dresses'))],
    },
    { department: null, categories: [createOption('Shoes')] },
  ]);
  expect(getNames(options)).toEqual([
    'Shoes (Women)',
    'Dresses',
    'Sale',
    'Sale',
    'Shoes (Men)',
    'Suits',
    'Shoes',
  ]);
});

test('adds the department to subcategories only in the summary of the selected filters', () => {
  const [womenShoes, menShoes] = mergeDepartments([
    {
      department: 'Women',
      categories: [createOption('Shoes', createOption('Boots'), createOption('Heels'))],
    },
    { department: 'Men', categories: [createOption('Shoes', createOption('Boots'))] },
  ]);
  expect(getNames(womenShoes?.children)).toEqual(['Boots', 'Heels']);
  expect(womenShoes?.children?.map(({ summaryName }) => summaryName)).toEqual(['Boots (Women)', 'Heels']);
  // `toMatchObject` is needed because the merge also adds an empty `children` list to "Boots".
  expect(menShoes?.children).toMatchObject([{ name: 'Boots', summaryName: 'Boots (Men)' }]);
});
