/*
 * Tests how buildCartItems turns a product selection into cart items, including nested add-ons,
 * siblings, groups and edited lines. Generated UUIDs differ on each run, so the table of cases
 * compares a short text from describeItems, which shows parents as SKU IDs and groups as bars. The
 * last test checks fields that this text leaves out.
 */
import type { AddonValueEntry } from './addon-value';
import { buildCartItems, type ProductSelection } from './cart-items';

/**
 * The quantity follows from the number of UUIDs, so two UUIDs mean two units. Overrides are
 * applied last and can replace any field.
 */
const createAddonEntry = (
  skuId: number,
  parent: string,
  uuids: string[],
  overrides: Partial<AddonValueEntry> = {},
) => ({
  productAddonId: 7,
  parentIdentifierUuid: parent,
  skuId,
  quantity: uuids.length,
  identifierUuids: uuids,
  stockLevel: Number.POSITIVE_INFINITY,
  ...overrides,
});

const buildItems = (overrides: Partial<ProductSelection>) =>
  buildCartItems({
    sku: { id: 1, code: 'ONE' },
    product: { id: 100, title: 'Noodles' },
    quantity: 1,
    addons: [],
    mainIdentifierUuid: 'main',
    hasSections: true,
    multipleQuantity: true,
    ...overrides,
  });

/**
 * Formats each item as its SKU ID, "x" and its quantity. For example, "1x2 3x1 of 1" means two units of SKU 1
 * and, as an add-on, one unit of SKU 3. "|" separates the groups.
 */
function describeItems(items: ReturnType<typeof buildItems>) {
  // Parents are looked up among the returned items only, so an item that points to a parent
  // outside the list prints "of undefined" and fails its case.
  const skuIdsByUuid = new Map(items.map(({ identifierUuid, skuId }) => [identifierUuid, skuId]));
  return items
    .map(({ skuId, quantity, parentIdentifierUuid: parent, groupUuid }, index) => {
      // Compares with the previous item only, so the items of a group must be adjacent. The first
      // item never gets a bar.
      const isNewGroup = index > 0 && items[index - 1]?.groupUuid !== groupUuid;
      return `${isNewGroup ? '| ' : ''}${skuId}x${quantity}${parent ? ` of ${skuIdsByUuid.get(parent)}` : ''}`;
    })
    .join(' ');
}

const editedLine = {
  id: 5,
  sku: { id: 1 },
  groupUuid: 'old',
  identifierUuid: 'o',
  parentIdentifierUuid: null,
};
const tea = createAddonEntry(2, 'main', ['tea']);
/**
 * Has the same first unit as `tea` plus a second one. `sugar` hangs under "tea 2", so its parent
 * exists with `twoTeas` but not with `tea` alone.
 */
const twoTeas = createAddonEntry(2, 'main', ['tea', 'tea 2']);
const sugar = createAddonEntry(3, 'tea 2', ['sugar'], { productAddonId: 8 });
/**
 * The null productAddonId keeps this entry out of the add-on units. Its own SKU, product ID and
 * title become the main line instead.
 */
const sibling = createAddonEntry(4, 'main', ['sibling'], {
  productAddonId: null,
  addonId: 101,
  title: 'Soup',
});

test.each<[string, Partial<ProductSelection>, string]>([
  ['returns one item for a product without add-ons', { quantity: 3, hasSections: false }, '1x3'],
  [
    'does not multiply the add-on quantity by the product quantity',
    { quantity: 2, addons: [tea] },
    '1x2 2x1 of 1',
  ],
  ['returns a separate item for each unit of an add-on', { addons: [twoTeas] }, '1x1 2x1 of 1 2x1 of 1'],
  [
    'returns nested add-ons after their parent',
    { addons: [sugar, twoTeas] },
    '1x1 2x1 of 1 2x1 of 1 3x1 of 2',
  ],
  ['omits add-ons whose parent is no longer selected', { addons: [tea, sugar] }, '1x1 2x1 of 1'],
  [
    'returns a separate group for each unit if a cart line can hold only one unit',
    { quantity: 2, addons: [tea], multipleQuantity: false },
    '1x1 2x1 of 1 | 1x1 2x1 of 1',
  ],
  [
    'replaces the product with the selected sibling',
    { addons: [sibling, createAddonEntry(5, 'sibling', ['x'])] },
    '4x1 5x1 of 4',
  ],
  ['removes the edited line before adding the new line', { editedLine, addons: [tea] }, '1x0 | 1x1 2x1 of 1'],
  ['keeps the edited line if no SKU is selected', { editedLine, sku: {} }, ''],
])('%s', (_, choice, expected) => {
  const items = buildItems(choice);
  expect(describeItems(items)).toBe(expected);
  // The described text hides UUIDs, so check separately that no two items share one, even across
  // the groups made for single units. An empty result passes too, as 0 equals 0.
  expect(new Set(items.map(({ identifierUuid }) => identifierUuid)).size).toBe(items.length);
  expect(items.every(({ quantityMode }) => quantityMode === 'fixed')).toBe(true);
});

test('sets the "add" action only for products without add-ons or siblings', () => {
  expect(buildItems({ hasSections: false })[0]).toMatchObject({
    actionType: 'add',
    addonId: 100,
    skuCode: 'ONE',
  });
  // The default selection has sections, so the action must be absent, not just undefined.
  expect(buildItems({})[0]).not.toHaveProperty('actionType');
  expect(buildItems({ addons: [sibling] })[0]).toMatchObject({ addonId: 101, title: 'Soup' });
  // The removal item comes first and keeps the old UUIDs, while the new lines get fresh ones.
  expect(buildItems({ editedLine })[0]).toMatchObject({ groupUuid: 'old', identifierUuid: 'o' });
});
