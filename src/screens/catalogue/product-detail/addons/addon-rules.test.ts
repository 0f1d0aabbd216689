import type { Product, ProductAddon } from '@/core/records';
import type { AddonValueEntry } from '../addon-value';
import { buildSections, type SectionSources } from './build-sections';
import { remarkError } from './remark-limits';
import { selectionType } from './section-rules';
import { applyDefaults, applyRowChange } from './value-changes';

type Range = [least: number, most: number | null];

const product = (id: number, productAddons: ProductAddon[] = []): Product => ({
  id,
  title: `Product ${id}`,
  skus: [{ id, code: `S${id}`, colorOptionId: id }],
  colorOptions: [{ id, name: `Row ${id}` }],
  productAddons,
});

const addon = (
  id: number | null,
  addons: Product[],
  {
    skus = [0, null],
    each = [0, 1],
    total = [0, null],
  }: Partial<Record<'skus' | 'each' | 'total', Range>> = {},
  more: Partial<ProductAddon> = {},
): ProductAddon => ({
  id,
  addons,
  minimumSkuSelect: skus[0],
  maximumSkuSelect: skus[1],
  minimumPerSkuQuantity: each[0],
  maximumPerSkuQuantity: each[1],
  minimumTotalQuantity: total[0],
  maximumTotalQuantity: total[1],
  ...more,
});

const ONE = { skus: [1, 1] as Range };
const three = [1, 2, 3].map((id) => product(id));

/** A product page without its views. */
function page(addons: ProductAddon[], given: Partial<SectionSources> = {}) {
  const state = {
    value: [] as readonly AddonValueEntry[],
    sections: () =>
      buildSections({
        addons,
        mainIdentifierUuid: 'main',
        displayErrors: true,
        skus: [],
        invalidSkuIds: new Set(),
        getAddonAvailableQuantity: () => Infinity,
        rankCode: 'base',
        loading: false,
        ...given,
        value: state.value,
      }),
    row: (id: number) =>
      state
        .sections()
        .flatMap(({ options }) => options)
        .find((row) => row.id === id)!,
    set(id: number, value: boolean | number, customerRemark?: string) {
      const item = state.row(id);
      const place = {
        sectionId: item.productAddonId,
        sectionParentIdentifierUuid: item.parentIdentifierUuid,
      };
      state.value = applyRowChange(state.value, state.sections(), { value, customerRemark, item, ...place });
    },
    chosen: () =>
      state.value.filter(({ quantity }) => quantity).map(({ skuId, quantity }) => [skuId, quantity]),
    errors: () =>
      state
        .sections()
        .filter(({ error }) => error)
        .map(({ id }) => id),
  };
  return state;
}

test.each<[Parameters<typeof addon>[2], string]>([
  [ONE, 'single'],
  [{ skus: [0, 1] }, 'multiple'],
  [{ skus: [1, 2] }, 'multiple'],
  [{ ...ONE, each: [0, 2] }, 'quantity'],
])('a section with %j is of the type %s', (limits, type) => {
  expect(selectionType(addon(1, [], limits))).toBe(type);
});

test.each<[string, Parameters<typeof addon>[2], [number, number | boolean][], number[]]>([
  ['a single section lets every row replace the choice', { ...ONE, total: [1, 1] }, [[1, true]], [1, 1, 1]],
  [
    'ticks end at the number of skus',
    { skus: [0, 2] },
    [
      [1, true],
      [2, true],
    ],
    [1, 1, 0],
  ],
  ['ticks end at the total', { total: [0, 1] }, [[2, true]], [0, 1, 0]],
  ['quantities share the total', { each: [0, 3], total: [0, 4] }, [[1, 3]], [3, 1, 1]],
  [
    'quantities end at the number of skus',
    { skus: [0, 2], each: [0, 3] },
    [
      [1, 1],
      [3, 2],
    ],
    [3, 0, 3],
  ],
])('%s', (_, limits, changes, maxima) => {
  const { set, sections } = page([addon(1, three, limits)]);
  for (const [id, value] of changes) set(id, value);
  const [{ options }] = sections() as [ReturnType<typeof sections>[number]];
  expect(options.map(({ max }) => max)).toEqual(maxima);
  expect(options.map(({ disabled }) => disabled)).toEqual(maxima.map((max) => max === 0));
});

test('an unavailable row is disabled, but can be deselected once chosen', () => {
  const invalidSkuIds = new Set<number>();
  const shop = page([addon(1, three, { each: [2, 4] })], { skus: [{ id: 1, stockLevel: 1 }], invalidSkuIds });
  expect(shop.row(1)).toMatchObject({ disabled: true, title: 'Row 1 (Unavailable)' });
  shop.set(2, 3);
  invalidSkuIds.add(2);
  shop.set(2, 4);
  expect(shop.chosen()).toEqual([[2, 3]]);
  shop.set(2, 1);
  expect(shop.row(2).requiredLabel).toEqual({ state: 'incomplete', count: 2 });
  expect(shop.value.find(({ skuId }) => skuId === 2)?.title).toBe('Row 2');
  expect(shop.errors()).toEqual([1]);
  shop.set(2, 0);
  expect(shop.errors()).toEqual([]);
});

describe('nested sections', () => {
  const inner = addon(30, [product(31)], ONE);
  const nested = addon(20, [product(21, [inner]), product(22)], ONE);
  const parents = [product(11, [nested]), product(12)];

  test('follow their row, once for all its units, and go with it at every depth', () => {
    const shop = page([addon(10, parents, { each: [0, 3] }, { isEntangle: true }), addon(40, three)]);
    shop.set(11, 2);
    expect(shop.errors()).toEqual([20]);
    shop.set(21, true);
    shop.set(31, true);
    expect(shop.sections().map(({ id, parentTitle }) => [id, parentTitle])).toEqual([
      [10, undefined],
      [20, 'Row 11 1'],
      [30, undefined],
      [40, undefined],
    ]);
    expect(shop.sections().every(({ isComplete }) => isComplete)).toBe(true);
    shop.set(11, 1);
    expect(shop.chosen()).toEqual([
      [21, 1],
      [31, 1],
      [11, 1],
    ]);
    shop.set(11, 0);
    expect(shop.chosen()).toEqual([]);
  });

  test('come back with the last tick of a section, but not with one of several', () => {
    const shop = page([addon(10, parents)]);
    shop.set(11, true);
    shop.set(22, true);
    shop.set(11, false);
    expect(shop.sections()).toHaveLength(1);
    shop.set(11, true);
    expect(shop.row(22).quantity).toBe(1);
    shop.set(12, true);
    shop.set(11, false);
    expect(shop.chosen()).toEqual([[12, 1]]);
  });
});

test('every title is shown, required like the section after it', () => {
  const title = (id: number) => addon(id, [product(id)], {}, { meta: { sectionHeader: true } });
  const { sections } = page([title(7), addon(1, three, ONE), title(8), addon(2, three)]);
  expect(sections().map(({ title, required }) => [title, required])).toEqual([
    ['Product 7', true],
    [undefined, true],
    ['Product 8', false],
    [undefined, false],
  ]);
});

test('each chosen row keeps its own remark, and one that breaks a limit flags even an optional section', () => {
  const addonCustomerRemarks = ['S1', 'S2'].map((code) => ({ code, minCharacters: 3 }));
  const shop = page([addon(1, three, {}, { meta: { addonCustomerRemarks } })]);
  shop.set(1, true, 'Hello');
  shop.set(2, true);
  shop.set(3, true);
  expect([shop.row(1).customerRemark, shop.errors()]).toEqual(['Hello', [1]]);
  shop.set(2, true, '生日');
  expect(shop.errors()).toEqual([]);
});

test.each([
  ['a\nb', undefined],
  ['a\nb\nc', '2 lines max allowed.'],
  ['一二三四', '3 Chinese characters max allowed.'],
  ['一二三abc', '8 characters max allowed.'],
  ['a', '2 characters minimum required'],
])('the remark %j: %s', (text, message) => {
  const limits = { maxNoOfLines: 2, maxNonEnglishCharacters: 3, maxCharacters: 8, minCharacters: 2 };
  expect(remarkError(text, limits)).toBe(message);
});

test.each<[Parameters<typeof addon>[2], number[][]]>([
  [ONE, [[2, 1]]],
  [
    { skus: [0, 3] },
    [
      [2, 1],
      [3, 1],
    ],
  ],
  [
    { each: [0, 5] },
    [
      [2, 2],
      [3, 3],
    ],
  ],
  [
    { each: [0, 5], total: [0, 3] },
    [
      [2, 2],
      [3, 1],
    ],
  ],
])('defaults keep to stock and to %j, and apply once', (limits, chosen) => {
  const defaultSelectedSkuCodes = ['S9', 'S1', 'S2', 'S3'].map((code) => ({ code, quantity: 3 }));
  const skus = [
    { id: 1, stockLevel: 0 },
    { id: 2, stockLevel: 2 },
  ];
  const shop = page([addon(1, three, limits, { meta: { defaultSelectedSkuCodes } })], { skus });
  expect(applyDefaults([], shop.sections(), [1]).defaulted).toEqual([]);
  shop.value = applyDefaults([], shop.sections(), []).value;
  expect(shop.chosen()).toEqual(chosen);
});

test('prices are surcharges except among siblings, with the member price of the rank', () => {
  const skus = [
    { id: 1, sellPrice: '0.0' },
    { id: 2, sellPrice: '12.0', meta: { memberPrice: { goldPlus: '10.0' } } },
    { id: 3, sellPrice: '8.0' },
  ];
  const { row } = page([addon(1, three.slice(0, 2)), addon(null, three.slice(2), ONE)], {
    skus,
    rankCode: 'gold_plus',
  });
  expect([1, 2, 3].map((id) => row(id).price)).toEqual([
    false,
    [
      { label: 'Non-member', sellPrice: '12.0', prefix: '+' },
      { label: 'Member', sellPrice: '10.0', prefix: '+' },
    ],
    [{ sellPrice: '8.0' }, undefined],
  ]);
});
