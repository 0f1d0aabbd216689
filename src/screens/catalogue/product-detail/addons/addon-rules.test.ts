/*
 * Tests the add-on rules without rendering anything. `createProduct` and `createSection` build the
 * catalogue data, and `createPage` plays the part of the screen: it holds the entries, rebuilds
 * the sections from them on each read and feeds row changes back through `applyRowChange`. The
 * tests change rows in the order a customer would and then check limits, errors, nested sections,
 * notes, defaults and prices.
 */
import type { Product, ProductAddon } from '@/core/records';
import type { AddonValueEntry } from '../addon-value';
import { buildSections, type SectionInputs } from './build-sections';
import { getNoteError } from './note-limits';
import { selectionType } from './section-rules';
import { applyDefaults, applyRowChange } from './value-changes';

/**
 * `null` as the upper bound means that there is no maximum.
 */
type Range = [least: number, most: number | null];

/**
 * Each product has one SKU with the product's own ID, so a row can be found by product ID. The
 * SKU's colour option supplies the row name, which is why tests expect "Row 1" and not "Product
 * 1".
 */
const createProduct = (id: number, productAddons: ProductAddon[] = []): Product => ({
  id,
  title: `Product ${id}`,
  skus: [{ id, code: `S${id}`, colorOptionId: id }],
  colorOptions: [{ id, name: `Row ${id}` }],
  productAddons,
});

/**
 * Without limits, the section is optional and allows one unit of each option, which makes its
 * selection type "multiple".
 */
const createSection = (
  id: number | null,
  addons: Product[],
  {
    skus = [0, null],
    each = [0, 1],
    total = [0, null],
  }: Partial<Record<'skus' | 'each' | 'total', Range>> = {},
  fields: Partial<ProductAddon> = {},
): ProductAddon => ({
  id,
  addons,
  minimumSkuSelect: skus[0],
  maximumSkuSelect: skus[1],
  minimumPerSkuQuantity: each[0],
  maximumPerSkuQuantity: each[1],
  minimumTotalQuantity: total[0],
  maximumTotalQuantity: total[1],
  ...fields,
});

const EXACTLY_ONE_SKU = { skus: [1, 1] as Range };
const products = [1, 2, 3].map((id) => createProduct(id));

/** Simulates the add-ons of a product page without rendering it. */
function createPage(addons: ProductAddon[], overrides: Partial<SectionInputs> = {}) {
  // The functions refer to `state` and not to `this`, so tests can destructure them. `value` must
  // be read through `state`, since a destructured copy would go stale after the first change.
  const state = {
    value: [] as readonly AddonValueEntry[],
    // `value` comes after the overrides, so the sections always reflect the entries in `state`.
    getSections: () =>
      buildSections({
        addons,
        mainIdentifierUuid: 'main',
        displayErrors: true,
        skus: [],
        invalidSkuIds: new Set(),
        getAddonAvailableQuantity: () => Infinity,
        rankCode: 'base',
        loading: false,
        ...overrides,
        value: state.value,
      }),
    // Only rows of visible sections are found. A nested row therefore exists only after its parent
    // option has been selected.
    getRow: (id: number) =>
      state
        .getSections()
        .flatMap(({ options }) => options)
        .find((row) => row.id === id)!,
    // The row is looked up just before the change, so the change carries the parent UUID and
    // limits that apply at that moment.
    setRow(id: number, value: boolean | number, customerRemark?: string) {
      const item = state.getRow(id);
      const sectionKey = {
        sectionId: item.productAddonId,
        sectionParentIdentifierUuid: item.parentIdentifierUuid,
      };
      state.value = applyRowChange(state.value, state.getSections(), {
        value,
        customerRemark,
        item,
        ...sectionKey,
      });
    },
    // Entries with quantity 0 can remain in `value`, so they are left out here.
    getSelection: () =>
      state.value.filter(({ quantity }) => quantity).map(({ skuId, quantity }) => [skuId, quantity]),
    getErrorIds: () =>
      state
        .getSections()
        .filter(({ error }) => error)
        .map(({ id }) => id),
  };
  return state;
}

// A range of 0 to 1 is "multiple" because the customer may also select nothing. More than one unit
// per SKU gives "quantity", even if exactly one SKU is required.
test.each<[Parameters<typeof createSection>[2], string]>([
  [EXACTLY_ONE_SKU, 'single'],
  [{ skus: [0, 1] }, 'multiple'],
  [{ skus: [1, 2] }, 'multiple'],
  [{ ...EXACTLY_ONE_SKU, each: [0, 2] }, 'quantity'],
])('maps the limits %j to the selection type "%s"', (limits, type) => {
  expect(selectionType(createSection(1, [], limits))).toBe(type);
});

// Each case lists the section limits, the row changes to apply in order, and the resulting `max`
// of rows 1 to 3. For example, with at most 3 units per SKU and 4 in total, selecting 3 of row 1
// leaves 4 - 3 = 1 for each other row.
test.each<[string, Parameters<typeof createSection>[2], [number, number | boolean][], number[]]>([
  [
    'keeps all options of a single-choice section enabled after a selection',
    { ...EXACTLY_ONE_SKU, total: [1, 1] },
    [[1, true]],
    [1, 1, 1],
  ],
  [
    'disables the unselected options once the maximum number of SKUs is selected',
    { skus: [0, 2] },
    [
      [1, true],
      [2, true],
    ],
    [1, 1, 0],
  ],
  [
    'disables the unselected options once the maximum total quantity is selected',
    { total: [0, 1] },
    [[2, true]],
    [0, 1, 0],
  ],
  [
    'limits each option to the remaining total quantity',
    { each: [0, 3], total: [0, 4] },
    [[1, 3]],
    [3, 1, 1],
  ],
  [
    'disables the quantity inputs of unselected options once the maximum number of SKUs is selected',
    { skus: [0, 2], each: [0, 3] },
    [
      [1, 1],
      [3, 2],
    ],
    [3, 0, 3],
  ],
])('%s', (_, limits, changes, maxima) => {
  const { setRow: set, getSections } = createPage([createSection(1, products, limits)]);
  for (const [id, value] of changes) set(id, value);
  const [{ options }] = getSections() as [ReturnType<typeof getSections>[number]];
  expect(options.map(({ max }) => max)).toEqual(maxima);
  // In these cases, every row with a maximum of 0 is unselected, so it must be disabled, and all
  // others must be enabled.
  expect(options.map(({ disabled }) => disabled)).toEqual(maxima.map((max) => max === 0));
});

test('lets the customer reduce but not increase the quantity of an option that has become unavailable', () => {
  const invalidSkuIds = new Set<number>();
  const page = createPage([createSection(1, products, { each: [2, 4] })], {
    skus: [{ id: 1, stockLevel: 1 }],
    invalidSkuIds,
  });
  // Row 1 is unavailable from the start because its stock of 1 is below the minimum of 2 per SKU.
  expect(page.getRow(1)).toMatchObject({ disabled: true, title: 'Row 1 (Unavailable)' });
  page.setRow(2, 3);
  // The page holds this same set, so the next rebuild of the sections sees SKU 2 as invalid.
  invalidSkuIds.add(2);
  // The maximum is now the current quantity of 3, so the attempt to select 4 leaves 3.
  page.setRow(2, 4);
  expect(page.getSelection()).toEqual([[2, 3]]);
  page.setRow(2, 1);
  expect(page.getRow(2).requiredLabel).toEqual({ state: 'incomplete', count: 2 });
  // The stored title must not contain the "(Unavailable)" suffix that the row shows.
  expect(page.value.find(({ skuId }) => skuId === 2)?.title).toBe('Row 2');
  expect(page.getErrorIds()).toEqual([1]);
  // The minimum per SKU applies only to selected options, so the section has no error once nothing
  // is selected.
  page.setRow(2, 0);
  expect(page.getErrorIds()).toEqual([]);
});

describe('nested sections', () => {
  // The nesting has three levels: option 11 opens section 20, and its option 21 opens section 30
  // with option 31. Options 12 and 22 open nothing.
  const innerSection = createSection(30, [createProduct(31)], EXACTLY_ONE_SKU);
  const nestedSection = createSection(
    20,
    [createProduct(21, [innerSection]), createProduct(22)],
    EXACTLY_ONE_SKU,
  );
  const parentProducts = [createProduct(11, [nestedSection]), createProduct(12)];

  test('shows a nested section only once, even if several units of its parent option are selected', () => {
    const page = createPage([
      createSection(10, parentProducts, { each: [0, 3] }, { isEntangle: true }),
      createSection(40, products),
    ]);
    page.setRow(11, 2);
    // Section 20 requires one choice and has none yet. Section 30 is not reported because option
    // 21, which opens it, is still unselected.
    expect(page.getErrorIds()).toEqual([20]);
    page.setRow(21, true);
    page.setRow(31, true);
    // Section 10 is entangled and option 11 has 2 units, so the parent title ends with the unit
    // number 1. Section 20 is not entangled, so section 30 has no parent title.
    expect(page.getSections().map(({ id, parentTitle }) => [id, parentTitle])).toEqual([
      [10, undefined],
      [20, 'Row 11 1'],
      [30, undefined],
      [40, undefined],
    ]);
    expect(page.getSections().every(({ isComplete }) => isComplete)).toBe(true);
    // Going from 2 units to 1 must keep the nested selection, while going to 0 must clear it as
    // well.
    page.setRow(11, 1);
    expect(page.getSelection()).toEqual([
      [21, 1],
      [31, 1],
      [11, 1],
    ]);
    page.setRow(11, 0);
    expect(page.getSelection()).toEqual([]);
  });

  test('restores the nested selection when a deselected option is selected again', () => {
    const page = createPage([createSection(10, parentProducts)]);
    page.setRow(11, true);
    page.setRow(22, true);
    page.setRow(11, false);
    // Nested sections are built only under options with a quantity, so just section 10 is left.
    expect(page.getSections()).toHaveLength(1);
    page.setRow(11, true);
    expect(page.getRow(22).quantity).toBe(1);
    // With option 12 selected too, deselecting 11 must remove 11 and its nested option 22 from the
    // selection but leave 12.
    page.setRow(12, true);
    page.setRow(11, false);
    expect(page.getSelection()).toEqual([[12, 1]]);
  });
});

// A title-only section takes its title from its first product and its required state from the
// section after it. The regular sections have no header text, so their title is undefined.
test('marks a title-only section as required if the next section is required', () => {
  const createTitleSection = (id: number) =>
    createSection(id, [createProduct(id)], {}, { meta: { sectionHeader: true } });
  const { getSections } = createPage([
    createTitleSection(7),
    createSection(1, products, EXACTLY_ONE_SKU),
    createTitleSection(8),
    createSection(2, products),
  ]);
  expect(getSections().map(({ title, required }) => [title, required])).toEqual([
    ['Product 7', true],
    [undefined, true],
    ['Product 8', false],
    [undefined, false],
  ]);
});

test('reports an error in an optional section if a selected option has an invalid note', () => {
  // SKUs S1 and S2 need a note of at least 3 characters, and S3 needs none. "Hello" is long
  // enough, but the missing note of row 2 is an error. The two Chinese characters later count as
  // 4, which is enough.
  const addonCustomerRemarks = ['S1', 'S2'].map((code) => ({ code, minCharacters: 3 }));
  const page = createPage([createSection(1, products, {}, { meta: { addonCustomerRemarks } })]);
  page.setRow(1, true, 'Hello');
  page.setRow(2, true);
  page.setRow(3, true);
  expect([page.getRow(1).customerRemark, page.getErrorIds()]).toEqual(['Hello', [1]]);
  page.setRow(2, true, '生日');
  expect(page.getErrorIds()).toEqual([]);
});

// The cases follow the order in which the limits are checked. With the default weights, three
// Chinese characters and "abc" count as 3 × 2 + 3 = 9, which exceeds 8.
test.each([
  ['a\nb', undefined],
  ['a\nb\nc', '2 lines max allowed.'],
  ['一二三四', '3 Chinese characters max allowed.'],
  ['一二三abc', '8 characters max allowed.'],
  ['a', '2 characters minimum required'],
])('validates the customer note %j (error: %s)', (text, message) => {
  const limits = { maxNoOfLines: 2, maxNonEnglishCharacters: 3, maxCharacters: 8, minCharacters: 2 };
  expect(getNoteError(text, limits)).toBe(message);
});

test.each<[Parameters<typeof createSection>[2], number[][]]>([
  [EXACTLY_ONE_SKU, [[2, 1]]],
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
])('limits the default selection to the stock and the section limits %j', (limits, expectedSelection) => {
  // The defaults ask for 3 units of each SKU. S9 doesn't exist in the section and S1 has no stock,
  // so both are skipped. S2 is limited to its stock of 2, and S3 has no stock record to limit it.
  // With a total maximum of 3, S2 takes 2 and leaves 1 for S3.
  const defaultSelectedSkuCodes = ['S9', 'S1', 'S2', 'S3'].map((code) => ({ code, quantity: 3 }));
  const skus = [
    { id: 1, stockLevel: 0 },
    { id: 2, stockLevel: 2 },
  ];
  const page = createPage([createSection(1, products, limits, { meta: { defaultSelectedSkuCodes } })], {
    skus,
  });
  // With section 1 in the last argument, its defaults are not applied, even though there are no
  // entries yet.
  expect(applyDefaults([], page.getSections(), [1]).changedSectionIds).toEqual([]);
  page.value = applyDefaults([], page.getSections(), []).value;
  expect(page.getSelection()).toEqual(expectedSelection);
});

// SKU 1 costs zero, so it has no price. The section with the ID null shows its price without a
// plus sign, and `toEqual` ignores the undefined prefix there.
test('shows add-on prices as surcharges and sibling prices in full', () => {
  const skus = [
    { id: 1, sellPrice: '0.0' },
    { id: 2, sellPrice: '12.0', meta: { memberPrice: { goldPlus: '10.0' } } },
    { id: 3, sellPrice: '8.0' },
  ];
  const { getRow } = createPage(
    [createSection(1, products.slice(0, 2)), createSection(null, products.slice(2), EXACTLY_ONE_SKU)],
    {
      skus,
      rankCode: 'gold_plus',
    },
  );
  expect([1, 2, 3].map((id) => getRow(id).price)).toEqual([
    false,
    [
      { label: 'Non-member', sellPrice: '12.0', prefix: '+' },
      { label: 'Member', sellPrice: '10.0', prefix: '+' },
    ],
    [{ sellPrice: '8.0' }, undefined],
  ]);
});
