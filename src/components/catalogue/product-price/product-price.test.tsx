/*
 * Checks which prices are shown for given SKUs and product prices, and how a reduced price looks
 * and is announced. Most cases run through one table that compares all rendered texts in order, so
 * a missing, extra or misplaced price fails. Small factories build SKUs with just the fields that
 * matter to the price choice.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { Sku } from '@/core/records';
import { color } from '@/theme';
import { ProductPrice, ProductPriceView, type ProductPriceViewProps } from '.';

/**
 * Returns one string per text element, in display order. `flat` handles both a single child and a
 * list of children. The query variant that accepts no matches is needed for the loading case,
 * where an empty list is expected.
 */
const getTextContents = () =>
  screen.UNSAFE_queryAllByType(Text).map(({ props }) => [props.children].flat().join(''));

const createSku = (fields: Partial<Sku>): Sku => ({ id: 1, ...fields });
/**
 * The rank code "vo_primer" is converted to camel case before the lookup, hence the key
 * `voPrimer`. Without a price the map stays empty, as for a SKU that has no member price.
 */
const createMemberSku = (sellPrice: string, price?: string) =>
  createSku({ sellPrice, meta: { memberPrice: price ? { voPrimer: price } : {} } });
/**
 * `meta` comes after the spread, so `fields` cannot replace it. The member price of 1 is lower
 * than any bundle price used here and would show up if bundles did not suppress member prices.
 */
const createBundleSku = (minimumBundlePrice: string, fields?: Partial<Sku>) =>
  createSku({
    ...fields,
    meta: { priceDisplayMode: 'minimum_bundle_price', minimumBundlePrice, memberPrice: { voPrimer: '1' } },
  });

// Prices are decimal strings, so 80 and 80.0 must count as equal. In the case with points, the SKU
// at 80 replaces the one at 90 as a whole: its null points overwrite the 10, and its original
// price of 80 leaves no discount. In the hidden member price case, the lowest regular price is 80
// and the lowest member price 120, so only 80 is shown.
test.each<[string, ProductPriceViewProps, string[]]>([
  [
    'shows the product’s own prices if there are no SKUs',
    { sellPrice: '80', originalPrice: '100' },
    ['$100.00', '$80.00'],
  ],
  [
    'shows a discount of less than one dollar',
    { sellPrice: '99.5', originalPrice: '99.9' },
    ['$99.90', '$99.50'],
  ],
  [
    'shows a single price if there is no discount',
    { skus: [createSku({ sellPrice: '80', originalPrice: '80.0' })] },
    ['$80.00'],
  ],
  [
    'shows the lowest price of several SKUs',
    { skus: [createSku({ sellPrice: '12.9' }), createSku({ sellPrice: '12.1' })] },
    ['$12.10', 'up'],
  ],
  [
    'ignores the points and discounts of more expensive SKUs',
    {
      skus: [
        createSku({ sellPrice: '90', originalPrice: '95', sellLoyaltyPoints: 10 }),
        createSku({ sellPrice: '80', originalPrice: '80', sellLoyaltyPoints: null }),
      ],
    },
    ['$80.00', 'up'],
  ],
  [
    'shows the product’s prices if its SKU has none',
    { sellPrice: '70', originalPrice: '75', skus: [createSku({ sellPrice: null, originalPrice: '99' })] },
    ['$75.00', '$70.00'],
  ],
  [
    'shows the second SKU’s price if the first SKU has none',
    { skus: [createSku({ sellPrice: null }), createSku({ sellPrice: '0.0' })] },
    ['$0.00', 'up'],
  ],
  [
    'shows the lowest member price even if some SKUs have none',
    {
      skus: [createMemberSku('90'), createMemberSku('80', '75.5'), createMemberSku('85', '76')],
      currentCustomerRank: 'vo_primer',
    },
    ['Non-member', '$80.00', 'up', 'Member', '$75.50', 'up'],
  ],
  [
    'hides a member price that is higher than the regular price',
    { skus: [createMemberSku('80'), createMemberSku('150', '120')], currentCustomerRank: 'vo_primer' },
    ['$80.00', 'up'],
  ],
  [
    'hides the member price from customers of another rank',
    { skus: [createMemberSku('90', '80')], currentCustomerRank: 'gold' },
    ['$90.00'],
  ],
  [
    'shows only the price of the cheapest bundle if the product is sold in bundles',
    {
      skus: [
        createSku({ sellPrice: '10' }),
        createBundleSku('90'),
        createBundleSku('80.0', { sellPrice: '5', originalPrice: '7' }),
      ],
      currentCustomerRank: 'vo_primer',
    },
    ['$80.00', 'up'],
  ],
  ['shows the bundle price of a single SKU', { skus: [createBundleSku('80')] }, ['$80.00', 'up']],
  ['shows no price while loading', { loading: true, sellPrice: '80' }, []],
])('%s', (_title, props, expected) => {
  render(<ProductPriceView {...props} />);
  expect(getTextContents()).toEqual(expected);
});

test('shows a reduced price in the sale colour', () => {
  const { rerender } = render(
    <ProductPriceView sellPrice="80" originalPrice="100" priceTextStyle={{ fontSize: 9 }} />,
  );
  // The sale colour comes last in the style list and wins over the caller's text style, while the
  // caller's font size of 9 is kept.
  expect(screen.getByText('$80.00')).toHaveStyle({ color: color('productPrice.discountPrice'), fontSize: 9 });
  // The SKU's 5 is below its original 7, but a bundle price is never treated as reduced, so the
  // regular colour applies.
  rerender(<ProductPriceView skus={[createBundleSku('80', { sellPrice: '5', originalPrice: '7' })]} />);
  expect(screen.getByText('$80.00')).toHaveStyle({ color: color('productPrice.price') });
});

test('announces the original price and the reduced price as a single text', () => {
  const { rerender } = render(
    <ProductPrice price="100" discountPrice="80" productQty={2} priceSeparator=" | " />,
  );
  // The visible separator is left out of the spoken text, which says "Former price" instead of
  // relying on the strike-through.
  expect(screen.getByText('$100.00 | 2 x $80.00')).toHaveAccessibleName('Former price $100.00 2 x $80.00');
  // A discount price of 100.50 is higher than 100, so it is ignored and the regular price gets the
  // label.
  rerender(<ProductPrice price="100" discountPrice="100.50" priceLabelFunc={() => ' each'} />);
  expect(screen.getByText('$100.00 each')).toBeOnTheScreen();
  // A null discount price hides the regular price too.
  rerender(<ProductPrice price="100" discountPrice={null as never} />);
  expect(screen.toJSON()).toBeNull();
});
