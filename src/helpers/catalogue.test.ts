import type { Category, Department } from '@/core/records';
import {
  findDeep,
  getCategories,
  getCategoryById,
  getCategoryPath,
  getShoppableCategories,
} from './catalogue';

let lastId = 0;
const createCategory = (code: string, ...children: Category[]): Category => ({
  id: ++lastId,
  code,
  name: code,
  children,
});

const departments: Department[] = [
  {
    ...createCategory('food'),
    categories: [
      createCategory('hot', createCategory('soup', createCategory('tea'), createCategory('miso'))),
      createCategory('tea'),
    ],
  },
  {
    ...createCategory('drinks'),
    categories: [createCategory('wine', createCategory('red')), createCategory('hot')],
  },
  { id: 99, code: 'empty' },
];
const [food, drinks] = departments;
const getCodes = (nodes: { code?: string | null }[]) => nodes.map(({ code }) => code);

test('returns the children of the department or category with a given code', () => {
  expect(getCategories({ departments, parentCode: 'food' })).toBe(food?.categories);
  expect(getCategories({ departments, parentCode: 'empty' })).toEqual([]);
  expect(getCategories({ departments, parentCode: 'soup' })).toMatchObject([
    { code: 'tea', department: food },
    { code: 'miso', department: food },
  ]);
  expect(getCategories({ departments, parentCode: 'hot' })).toMatchObject([{ code: 'soup' }]);
  expect(getCategories({ departments, parentCode: 'none' })).toEqual([]);
});

test('finds a category by its numeric ID, but not by the same ID as a string', () => {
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
])('returns the path to the category %s', (categoryCode, path) => {
  expect(getCategoryPath({ departments, categoryCode })).toEqual(path);
});

test('returns a matching node without searching its children', () => {
  expect(getCodes(findDeep(food?.categories, [{ code: 'soup' }, { code: 'miso' }, { code: 'tea' }]))).toEqual(
    ['soup', 'tea'],
  );
  expect(findDeep([{ data: [], children: [{ code: 'a' }] }], [{ code: 'a' }])).toEqual([]);
  expect(getCodes(findDeep([{ code: 'a' }], [{ slug: 'a' }], 'slug'))).toEqual(['a']);
});

test('omits categories without products from the product filter', () => {
  const getChoiceCodes = (categoryCode?: string, categoriesWithItem?: { id: number }[]) =>
    getCodes(getShoppableCategories({ departments, categoryCode, categoriesWithItem }));
  expect(getChoiceCodes('food')).toEqual(['hot', 'tea']);
  expect(getChoiceCodes('hot')).toEqual(['soup']);
  expect(getChoiceCodes('soup')).toEqual(['tea', 'miso']);
  expect([getChoiceCodes('none'), getChoiceCodes()]).toEqual([[], []]);
  // A department without categories only offers its "all" entry.
  expect(getChoiceCodes('empty')).toEqual(['empty']);
  // If a category is missing from `categoriesWithItem`, its subcategories are hidden too.
  const listedCategories = food?.categories?.[0]?.children ?? [];
  expect(getChoiceCodes('food', listedCategories)).toEqual(['food']);
});

test('adds an "all" entry if a category has several subcategories', () => {
  const translate = (key: string, { filterName }: { filterName: string }) => `${key} ${filterName}`;
  const [soup] = getShoppableCategories({ departments, categoryCode: 'hot', translate });
  expect(soup?.children?.map(({ name }) => name)).toEqual(['all soup', 'tea', 'miso']);
});
