/*
 * Tests three decisions of the product page: which colour, size and SKU are selected, which state
 * the button has, and which sections appear around the add-ons. Each table row overrides only the
 * inputs that matter to it, on top of defaults that describe an ordinary product.
 */
import { type ButtonInputs, getButtonState } from './button-state';
import { getVisibleSections } from './content-sequence';
import { resolveSelection } from './selection';

/**
 * A stock level of null means unlimited stock, so a SKU is sold out only if a row says so.
 */
const createSku = (
  id: number,
  colorOptionId: number,
  sizeOptionId: number,
  stockLevel: number | null = null,
) => ({
  id,
  colorOptionId,
  sizeOptionId,
  stockLevel,
});
/**
 * Colour 10 has size 1 twice, in SKUs 1 and 4, and size 2 sold out. Colour 20 has a single size,
 * which is what triggers the automatic selection.
 */
const skus = [createSku(1, 10, 1), createSku(2, 10, 2, 0), createSku(3, 20, 2), createSku(4, 10, 1)];
const product = { colorOptions: [{ id: 10 }, { id: 20 }], sizeOptions: [{ id: 1 }, { id: 2 }] };
/**
 * ID 9 doesn't occur in `skus`, so a result of 9 proves that the SKU came from the route
 * parameters.
 */
const routeSku = { id: 9, colorOption: { id: 10 } };

// The expected values are the colour ID, the size ID and the SKU ID. An undefined size with a
// defined SKU means that the page shows a default while the customer still has to choose. In the
// add-on row, only SKU 4 belongs to the product, so size 1 is the only one left and gets selected.
// The row with a colour without an ID also covers size ID 0, which must be returned as 0 and not
// as undefined.
test.each<[string, Partial<Parameters<typeof resolveSelection>[0]>, unknown[]]>([
  [
    'uses the SKU from the route parameters until the SKUs of the product have loaded',
    { skuStore: [], colorId: 10 },
    [10, undefined, 9],
  ],
  ['selects the SKU of the selected size', { colorId: 10, sizeId: 2 }, [10, 2, 2]],
  ['uses the first size until the customer selects a size', { colorId: 10 }, [10, undefined, 1]],
  [
    'skips sold-out sizes until the customer selects a size',
    { colorId: 10, skuStore: [createSku(5, 10, 1, 0), createSku(6, 10, 2)] },
    [10, undefined, 6],
  ],
  ['selects the size automatically if there is only one', { colorId: 20 }, [20, 2, 3]],
  ['ignores a selected size that is no longer sold', { colorId: 10, sizeId: 7 }, [10, undefined, 1]],
  [
    'keeps the size of an edited line even if another size is the only one that is still sold',
    { colorId: 20, sizeId: 7, routeSku: { id: 9, colorOption: { id: 20 } }, isEditing: true },
    [20, 7, 9],
  ],
  [
    'skips sold-out sizes even if the product has no list of sizes',
    {
      colorId: 10,
      product: { colorOptions: [{ id: 10 }] },
      skuStore: [createSku(5, 10, 1, 0), createSku(6, 10, 2)],
    },
    [10, undefined, 6],
  ],
  [
    'ignores add-ons with the same colour and size as the product',
    { colorId: 10, product: { ...product, skus: [{ id: 4 }] } },
    [10, 1, 4],
  ],
  [
    'finds the SKU of a colour without an ID',
    {
      product: { colorOptions: [{ id: null as unknown as number }] },
      skuStore: [{ id: 5, colorOptionId: null, sizeOptionId: 0 }],
    },
    [undefined, 0, 5],
  ],
  [
    'falls back to the first colour if the selected colour does not exist',
    { colorId: 99 },
    [10, undefined, 1],
  ],
  [
    'keeps the colour of an edited line even if the colour is no longer sold',
    { colorId: 99, isEditing: true },
    [99, undefined, undefined],
  ],
])('%s', (_, options, expected) => {
  const { selectedColorId, selectedSizeId, selectedSku } = resolveSelection({
    skuStore: skus,
    product,
    routeSku,
    isEditing: false,
    ...options,
  });
  expect([selectedColorId, selectedSizeId, selectedSku?.id]).toEqual(expected);
});

test('returns each size of a colour only once', () => {
  const { availableSizes } = resolveSelection({
    skuStore: skus,
    product,
    routeSku,
    colorId: 10,
    isEditing: false,
  });
  // SKU 4 has the same size as SKU 1 and is dropped, because the first SKU of a size wins. The
  // sold-out size 2 stays in the list and is only marked.
  expect(availableSizes.map(({ id, isSoldOut }) => [id, isSoldOut])).toEqual([
    [1, false],
    [2, true],
  ]);
});

// Many rows meet several conditions at once to fix their priority. For example, a missing price
// wins over empty stock and loading, empty stock wins over an available quantity of 0, and
// incomplete add-ons win over a missing size. Reordering the checks in `getButtonState` would
// break these rows.
test.each<[string, Partial<ButtonInputs>]>([
  ['unavailable', { sku: { sellPrice: null, stockLevel: 0 }, isLoading: true }],
  ['unavailable', { sku: {} }],
  ['unavailable', { sku: undefined, isSizeSelected: false, fromShoppingCart: true }],
  ['unavailable', { product: {} }],
  ['outOfStock', { sku: { stockLevel: 0 }, availableQuantity: 0 }],
  ['noAvailableQuantity', { availableQuantity: 0, isLoading: true }],
  ['exceededMaxQuantity', { availableQuantity: 2, quantity: 3 }],
  ['loading', { isLoading: true, selectedSkuInvalidKeys: ['stockLevel'] }],
  ['storeClosed', { selectedSkuInvalidKeys: ['stockLevel', 'storeOpeningHours'] }],
  ['mainSkuInvalid', { selectedSkuInvalidKeys: ['storeSettings'], isAddonsValid: false }],
  ['addonsIncomplete', { isAddonsValid: false, isSizeSelected: false }],
  ['select', { sku: {}, isSizeSelected: false }],
  ['update', { fromShoppingCart: true }],
  ['normal', {}],
])('returns the button state "%s" for %j', (state, inputs) => {
  // The spread replaces whole values, so `product: {}` removes the price and `sku: undefined`
  // removes the SKU. Without overrides, the state is `normal`.
  expect(
    getButtonState({
      sku: { id: 1 },
      product: { sellPrice: '12.0' },
      availableQuantity: 5,
      quantity: 1,
      isLoading: false,
      selectedSkuInvalidKeys: [],
      isAddonsValid: true,
      isSizeSelected: true,
      fromShoppingCart: false,
      ...inputs,
    }),
  ).toBe(state);
});

test('returns the non-empty sections above and below the add-ons', () => {
  const sequence = ['images', 'customLabels', 'variants', 'addons', 'attributes', 'reviews', 'details'];
  // Hides both variant types and the reviews, so `variants` and `reviews` must disappear. There
  // are no active labels, but `customLabels` stays because the product is sold out and the
  // sold-out label overrides the others.
  const content = {
    product: {
      colorOptionVariantType: { hideVariant: true },
      sizeOptionVariantType: { hideVariant: true },
      productDetailAttributes: [{ id: 1 }],
    },
    activeLabels: [],
    isSoldOut: true,
    soldOutLabelOverrideAllExistingLabels: true,
    hasRelatedProducts: false,
    hideReviews: true,
  };
  // `addons` only marks the split and appears in neither list.
  expect(getVisibleSections(sequence, content)).toEqual({
    header: ['images', 'customLabels'],
    footer: ['attributes', 'details'],
  });
  // Without `addons` in the sequence, everything goes into the header.
  expect(getVisibleSections(['title', 'price'], content)).toEqual({ header: ['title', 'price'], footer: [] });
});
