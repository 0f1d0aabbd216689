import { sizeOptionsOf } from './size-options';

test('sizes that are sold out or cost more points than there are cannot be chosen', () => {
  const size = (id: number, stockLevel: number | null, sellLoyaltyPoints?: number) => ({
    id,
    sizeOptionId: id,
    stockLevel,
    sellLoyaltyPoints,
  });
  const skus = [size(1, null), size(2, 0), size(3, 5, 800), size(4, 5, 2000)];
  const disabled = (totalLoyaltyPoints?: string) =>
    sizeOptionsOf(skus, { totalLoyaltyPoints }).flatMap((option) => (option.disabled ? option.id : []));
  expect(disabled('1500.0')).toEqual([2, 4]);
  expect(disabled()).toEqual([2, 3, 4]);
});
