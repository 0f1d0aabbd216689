/*
 * Checks which sizes `toSizeOptions` disables for a given stock level and points balance.
 */
import { toSizeOptions } from './size-options';

test('disables sizes that are sold out or cost more points than the customer has', () => {
  const createSku = (id: number, stockLevel: number | null, sellLoyaltyPoints?: number) => ({
    id,
    sizeOptionId: id,
    stockLevel,
    sellLoyaltyPoints,
  });
  // Size 1 has an unknown stock level, which must not count as sold out.
  const skus = [createSku(1, null), createSku(2, 0), createSku(3, 5, 800), createSku(4, 5, 2000)];
  const getDisabledIds = (totalLoyaltyPoints?: string) =>
    toSizeOptions(skus, { totalLoyaltyPoints }).flatMap((option) => (option.disabled ? option.id : []));
  // 1500 points cover size 3 at 800 but not size 4 at 2000.
  expect(getDisabledIds('1500.0')).toEqual([2, 4]);
  // A missing balance counts as 0.
  expect(getDisabledIds()).toEqual([2, 3, 4]);
});
