import type { Category, Department } from '@/core/records';
import {
  findDeep,
  getCategories,
  getCategoryById,
  getCategoryPath,
  getShoppableCategories,
} from './catalogue';

let id = 0;
const category = (code: string, ...children: Category[]): Category => ({
  id: ++id,
  code,
  name: code,
  children,
});

const departments: Department[] = [
  {
    ...category('food'),
    categories: [category('hot', category('soup', category('tea'), category('miso'))), category('tea')],
  },
  { ...category('drinks'), categories: [category('wine', category('red')), category('hot')] },
  { id: 99, code: 'empty' },
];
const [food, drinks] = departments;
const codes = (nodes: { code?: string | null }[]) => nodes.map(({ code }) => code);

test('categories are found below a department or a category, the upper levels first', () => {
  expect(getCategories({ departments, parentCode: 'food' })).toBe(food?.categories);
  expect(getCategories({ departments, parentCode: 'empty' })).toEqual([]);
  expect(getCategories({ departments, parentCode: 'soup' })).toMatchObject([
    { code: 'tea', department: food },
    { code: 'miso', department: food },
  ]);
  expect(getCategories({ departments, parentCode: 'hot' })).toMatchObject([{ code: 'soup' }]);
  expect(getCategories({ departments, parentCode: 'none' })).toEqual([]);
});

test('a category is found by its very id', () => {
  const red = drinks?.categories?.[0]?.children?.[0];
  expect(getCategoryById({ departments, categoryId: red?.id })).toBe(red);
  expect(getCategoryById({ departments, categoryId: String(red?.id) })).toBeUndefined();
  expect(getCategoryById({ departments, categoryId: 99 })).toBeUndefined();
});

test.each([
  ['miso', ['food', 'hot', 'soup', 'miso']],
  ['tea', ['food', 'tea']],
  ['red', ['drinks', 'wine', 'red']],
  ['food', []],
])('the path of %s', (categoryCode, path) => {
  expect(getCategoryPath({ departments, categoryCode })).toEqual(path);
});

test('nodes below a found node are not found again', () => {
  expect(codes(findDeep(food?.categories, [{ code: 'soup' }, { code: 'miso' }, { code: 'tea' }]))).toEqual([
    'soup',
    'tea',
  ]);
  expect(findDeep([{ data: [], children: [{ code: 'a' }] }], [{ code: 'a' }])).toEqual([]);
  expect(codes(findDeep([{ code: 'a' }], [{ slug: 'a' }], 'slug'))).toEqual(['a']);
});

test('the filter offers what can be bought', () => {
  const choices = (categoryCode?: string, categoriesWithItem?: { id: number }[]) =>
    codes(getShoppableCategories({ departments, categoryCode, categoriesWithItem }));
  expect(choices('food')).toEqual(['hot', 'tea']);
  expect(choices('hot')).toEqual(['soup']);
  expect(choices('soup')).toEqual(['tea', 'miso']);
  expect([choices('none'), choices()]).toEqual([[], []]);
  // Only a department's own entry for all of it is left.
  expect(choices('empty')).toEqual(['empty']);
  // A category that is not listed hides what lies below it.
  const soup = food?.categories?.[0]?.children ?? [];
  expect(choices('food', soup)).toEqual(['food']);
});

test('below several choices stands one for all of them', () => {
  const translate = (key: string, { filterName }: { filterName: string }) => `${key} ${filterName}`;
  const [soup] = getShoppableCategories({ departments, categoryCode: 'hot', translate });
  expect(soup?.children?.map(({ name }) => name)).toEqual(['all soup', 'tea', 'miso']);
});
