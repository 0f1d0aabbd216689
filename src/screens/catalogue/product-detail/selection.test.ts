import { type ButtonInputs, buttonState } from './button-state';
import { contentSections } from './content-sequence';
import { selectionOf } from './selection';

const sku = (id: number, colorOptionId: number, sizeOptionId: number, stockLevel: number | null = null) => ({
  id,
  colorOptionId,
  sizeOptionId,
  stockLevel,
});
const skus = [sku(1, 10, 1), sku(2, 10, 2, 0), sku(3, 20, 2), sku(4, 10, 1)];
const product = { colorOptions: [{ id: 10 }, { id: 20 }], sizeOptions: [{ id: 1 }, { id: 2 }] };
const given = { id: 9, colorOption: { id: 10 } };

test.each<[string, Partial<Parameters<typeof selectionOf>[0]>, unknown[]]>([
  ['before the skus are there', { skuStore: [], colorId: 10 }, [10, undefined, 9]],
  ['the chosen size', { colorId: 10, sizeId: 2 }, [10, 2, 2]],
  ['the first size until one is chosen', { colorId: 10 }, [10, undefined, 1]],
  [
    'the first size that is not sold out',
    { colorId: 10, skuStore: [sku(5, 10, 1, 0), sku(6, 10, 2)] },
    [10, undefined, 6],
  ],
  ['the only size by itself', { colorId: 20 }, [20, 2, 3]],
  ['a size that is no longer sold', { colorId: 10, sizeId: 7 }, [10, 7, 9]],
  ['the first colour for an unknown one', { colorId: 99 }, [10, undefined, 1]],
  [
    'the colour of a line though it is no longer sold',
    { colorId: 99, isEditing: true },
    [99, undefined, undefined],
  ],
])('colour, size and sku: %s', (_, options, expected) => {
  const { selectedColorId, selectedSizeId, selectedSku } = selectionOf({
    skuStore: skus,
    product,
    given,
    isEditing: false,
    ...options,
  });
  expect([selectedColorId, selectedSizeId, selectedSku?.id]).toEqual(expected);
});

test('a colour comes in each of its sizes once', () => {
  const { availableSizes } = selectionOf({ skuStore: skus, product, given, colorId: 10, isEditing: false });
  expect(availableSizes.map(({ id, isSoldOut }) => [id, isSoldOut])).toEqual([
    [1, false],
    [2, true],
  ]);
});

test.each<[string, Partial<ButtonInputs>]>([
  ['unavailable', { sku: { sellPrice: null, stockLevel: 0 }, isLoading: true }],
  ['unavailable', { sku: {} }],
  ['unavailable', { sku: undefined, isSizeChosen: false, fromShoppingCart: true }],
  ['unavailable', { product: {} }],
  ['outOfStock', { sku: { stockLevel: 0 }, availableQuantity: 0 }],
  ['noAvailableQuantity', { availableQuantity: 0, isLoading: true }],
  ['exceededMaxQuantity', { availableQuantity: 2, quantity: 3 }],
  ['loading', { isLoading: true, selectedSkuInvalidKeys: ['stockLevel'] }],
  ['storeClosed', { selectedSkuInvalidKeys: ['stockLevel', 'storeOpeningHours'] }],
  ['mainSkuInvalid', { selectedSkuInvalidKeys: ['storeSettings'], isAddonsValid: false }],
  ['addonsIncomplete', { isAddonsValid: false, isSizeChosen: false }],
  ['select', { sku: {}, isSizeChosen: false }],
  ['update', { fromShoppingCart: true }],
  ['normal', {}],
])('the button says "%s"', (state, page) => {
  expect(
    buttonState({
      sku: { id: 1 },
      product: { sellPrice: '12.0' },
      availableQuantity: 5,
      quantity: 1,
      isLoading: false,
      selectedSkuInvalidKeys: [],
      isAddonsValid: true,
      isSizeChosen: true,
      fromShoppingCart: false,
      ...page,
    }),
  ).toBe(state);
});

test('empty sections are left out, and the add-ons split the others into header and footer', () => {
  const sequence = ['images', 'customLabels', 'variants', 'addons', 'attributes', 'reviews', 'details'];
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
  expect(contentSections(sequence, content)).toEqual({
    header: ['images', 'customLabels'],
    footer: ['attributes', 'details'],
  });
  expect(contentSections(['title', 'price'], content)).toEqual({ header: ['title', 'price'], footer: [] });
});
