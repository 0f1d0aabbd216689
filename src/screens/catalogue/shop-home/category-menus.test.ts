import type { Department } from '@/core/records';
import { listOfRow, listOfTile, pillsOf, tilesOf } from './category-menus';

let ids = 0;
const node = (code: string, more = {}) => ({ id: ++ids, code, name: code.toUpperCase(), ...more });
const during = (...firstPrioritySlotCode: string[]) => ({ meta: { firstPrioritySlotCode } });
const hats = node('hats', { children: [node('caps'), node('berets')] });
const departments: Department[] = [
  node('wear', { categories: [hats] }),
  node('menu', {
    categories: [
      node('a'),
      node('b', during('lunch')),
      node('c', during('tea')),
      node('d', during('tea', 'lunch')),
    ],
  }),
];

test.each([
  [undefined, ['wear/', 'menu/'], 'wear: hats'],
  ['hats', ['wear/caps', 'wear/berets'], 'wear: caps,berets'],
  ['menu', ['menu/a', 'menu/b', 'menu/c', 'menu/d'], 'menu: b,d,a,c'],
  ['unknown', [], 'undefined: '],
])(
  'under %s pills and tiles know their department, and priorities come first',
  (topLevelCode, pills, tiles) => {
    expect(
      pillsOf(departments, topLevelCode).map((pill) => `${pill.department.code}/${pill.categoryCode ?? ''}`),
    ).toEqual(pills);
    const { department, categories } = tilesOf({
      departments,
      topLevelCode,
      selectedDepartmentId: -1,
      slotCode: 'lunch',
    });
    expect(`${department?.code}: ${categories.map(({ code }) => code)}`).toBe(tiles);
  },
);

test('a list is named after its category or department, and a tile with several children chooses the first', () => {
  expect(listOfRow(departments, 'wear', 'caps')).toEqual({
    title: 'CAPS',
    filters: { departmentCode: 'caps', departmentCodeEq: 'wear', categoryCodeEq: 'caps' },
  });
  expect(listOfRow(departments, 'wear', 'gone').title).toBe('WEAR');
  expect(listOfRow(departments, 'wear').filters?.departmentCode).toBe('wear');
  expect(listOfTile(hats, departments[0]).filters?.refinedFilters).toEqual({
    categoryCodeEq: [{ code: 'caps' }],
  });
  expect(listOfTile({ ...hats, children: [node('caps')] }).filters).not.toHaveProperty('refinedFilters');
});
