import { getCountableQuantities, isSkuAllowToCheckout, isSkuSoldOut } from './stock';

test('treats null as unlimited stock and an unknown level as out of stock', () => {
  const skus = [
    undefined,
    {},
    { stockLevel: null },
    { stockLevel: 0 },
    { stockLevel: 5, notAllowedToCheckout: true },
  ];
  expect(skus.map(isSkuSoldOut)).toEqual([true, true, false, true, true]);
  expect(
    [
      { stockLevel: 2, quantity: 3 },
      { stockLevel: 3, quantity: 3 },
      { quantity: 99 },
      { skuIsInactive: true },
      { stockLevel: 0 },
    ].map(isSkuAllowToCheckout),
  ).toEqual([false, true, true, false, false]);
});

test('adds up nested quantities', () => {
  expect(getCountableQuantities({ a: 2, b: 0, c: { x: 1, y: 2 }, d: { x: 0 }, e: 'x' })).toEqual({
    a: 2,
    c: 3,
  });
});
