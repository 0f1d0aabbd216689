import type { Department } from '@/core/records';
import { getCategoryGrid, getPills, getRowParams, getTileParams } from './category-menus';

let lastId = 0;
const createNode = (code: string, fields = {}) => ({
  id: ++lastId,
  code,
  name: code.toUpperCase(),
  ...fields,
});
const createPriorityMeta = (...firstPrioritySlotCode: string[]) => ({ meta: { firstPrioritySlotCode } });
const hats = createNode('hats', { children: [createNode('caps'), createNode('berets')] });
const departments: Department[] = [
  createNode('wear', { categories: [hats] }),
  createNode('menu', {
    categories: [
      createNode('a'),
      createNode('b', createPriorityMeta('lunch')),
      createNode('c', createPriorityMeta('tea')),
      createNode('d', createPriorityMeta('tea', 'lunch')),
    ],
  }),
];

test.each([
  ['returns all departments if there is no top-level code', undefined, ['wear/', 'menu/'], 'wear: hats'],
  [
    'returns the subcategories of a top-level category',
    'hats',
    ['wear/caps', 'wear/berets'],
    'wear: caps,berets',
  ],
  [
    "returns a top-level department's categories, with priority categories first in the grid",
    'menu',
    ['menu/a', 'menu/b', 'menu/c', 'menu/d'],
    'menu: b,d,a,c',
  ],
  ['returns no categories for an unknown top-level code', 'unknown', [], 'undefined: '],
])('%s', (_title, topLevelCode, pills, tiles) => {
  expect(
    getPills(departments, topLevelCode).map((pill) => `${pill.department.code}/${pill.categoryCode ?? ''}`),
  ).toEqual(pills);
  const { department, categories } = getCategoryGrid({
    departments,
    topLevelCode,
    selectedDepartmentId: -1,
    slotCode: 'lunch',
  });
  expect(`${department?.code}: ${categories.map(({ code }) => code)}`).toBe(tiles);
});

test("preselects the first subcategory if the tile's category has several subcategories", () => {
  expect(getRowParams(departments, 'wear', 'caps')).toEqual({
    title: 'CAPS',
    filters: { departmentCode: 'caps', departmentCodeEq: 'wear', categoryCodeEq: 'caps' },
  });
  expect(getRowParams(departments, 'wear', 'gone').title).toBe('WEAR');
  expect(getRowParams(departments, 'wear').filters?.departmentCode).toBe('wear');
  expect(getTileParams(hats, departments[0]).filters?.refinedFilters).toEqual({
    categoryCodeEq: [{ code: 'caps' }],
  });
  expect(getTileParams({ ...hats, children: [createNode('caps')] }).filters).not.toHaveProperty(
    'refinedFilters',
  );
});
