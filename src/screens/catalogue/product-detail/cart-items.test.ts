import type { AddonValueEntry } from './addon-value';
import { type Choice, cartItemsOf } from './cart-items';

const entry = (skuId: number, parent: string, uuids: string[], more: Partial<AddonValueEntry> = {}) => ({
  productAddonId: 7,
  parentIdentifierUuid: parent,
  skuId,
  quantity: uuids.length,
  identifierUuids: uuids,
  stockLevel: Number.POSITIVE_INFINITY,
  ...more,
});

const itemsOf = (choice: Partial<Choice>) =>
  cartItemsOf({
    sku: { id: 1, code: 'ONE' },
    product: { id: 100, title: 'Noodles' },
    quantity: 1,
    addons: [],
    mainIdentifierUuid: 'main',
    hasSections: true,
    multipleQuantity: true,
    ...choice,
  });

/** Each item as its sku, its quantity and the sku that it belongs to; a stroke parts the groups. */
function describeItems(items: ReturnType<typeof itemsOf>) {
  const skuOf = new Map(items.map(({ identifierUuid, skuId }) => [identifierUuid, skuId]));
  return items
    .map(({ skuId, quantity, parentIdentifierUuid: parent, groupUuid }, index) => {
      const isNext = index > 0 && items[index - 1]?.groupUuid !== groupUuid;
      return `${isNext ? '| ' : ''}${skuId}x${quantity}${parent ? ` of ${skuOf.get(parent)}` : ''}`;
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
const tea = entry(2, 'main', ['tea']);
const twoTeas = entry(2, 'main', ['tea', 'tea 2']);
const sugar = entry(3, 'tea 2', ['sugar'], { productAddonId: 8 });
const sibling = entry(4, 'main', ['sibling'], { productAddonId: null, addonId: 101, title: 'Soup' });

test.each<[string, Partial<Choice>, string]>([
  ['a plain product', { quantity: 3, hasSections: false }, '1x3'],
  ['add-ons come with each unit', { quantity: 2, addons: [tea] }, '1x2 2x1 of 1'],
  ['each unit of an add-on is a line', { addons: [twoTeas] }, '1x1 2x1 of 1 2x1 of 1'],
  ['nested ones stand behind their parent', { addons: [sugar, twoTeas] }, '1x1 2x1 of 1 2x1 of 1 3x1 of 2'],
  ['what hung under a choice taken back stays out', { addons: [tea, sugar] }, '1x1 2x1 of 1'],
  ['single units', { quantity: 2, addons: [tea], multipleQuantity: false }, '1x1 2x1 of 1 | 1x1 2x1 of 1'],
  ['a sibling in its place', { addons: [sibling, entry(5, 'sibling', ['x'])] }, '4x1 5x1 of 4'],
  ['an edited line', { editedLine, addons: [tea] }, '1x0 | 1x1 2x1 of 1'],
  ['an edited line without its sku', { editedLine, sku: {} }, ''],
])('%s', (_, choice, expected) => {
  const items = itemsOf(choice);
  expect(describeItems(items)).toBe(expected);
  expect(new Set(items.map(({ identifierUuid }) => identifierUuid)).size).toBe(items.length);
  expect(items.every(({ quantityMode }) => quantityMode === 'fixed')).toBe(true);
});

test('only a product without any choice asks for a new line, and a sibling keeps its own name', () => {
  expect(itemsOf({ hasSections: false })[0]).toMatchObject({
    actionType: 'add',
    addonId: 100,
    skuCode: 'ONE',
  });
  expect(itemsOf({})[0]).not.toHaveProperty('actionType');
  expect(itemsOf({ addons: [sibling] })[0]).toMatchObject({ addonId: 101, title: 'Soup' });
  expect(itemsOf({ editedLine })[0]).toMatchObject({ groupUuid: 'old', identifierUuid: 'o' });
});
