import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { Sku } from '@/core/records';
import { color } from '@/theme';
import { ProductPrice, ProductPriceView, type ProductPriceViewProps } from '.';

const texts = () => screen.UNSAFE_queryAllByType(Text).map(({ props }) => [props.children].flat().join(''));

const sku = (fields: Partial<Sku>): Sku => ({ id: 1, ...fields });
const member = (sellPrice: string, price?: string) =>
  sku({ sellPrice, meta: { memberPrice: price ? { voPrimer: price } : {} } });
const bundle = (minimumBundlePrice: string, fields?: Partial<Sku>) =>
  sku({
    ...fields,
    meta: { priceDisplayMode: 'minimum_bundle_price', minimumBundlePrice, memberPrice: { voPrimer: '1' } },
  });

test.each<[string, ProductPriceViewProps, string[]]>([
  ['the product’s own prices', { sellPrice: '80', originalPrice: '100' }, ['$100.00', '$80.00']],
  ['a discount below one dollar', { sellPrice: '99.5', originalPrice: '99.9' }, ['$99.90', '$99.50']],
  ['no discount', { skus: [sku({ sellPrice: '80', originalPrice: '80.0' })] }, ['$80.00']],
  [
    'the lowest of several, to the cent',
    { skus: [sku({ sellPrice: '12.9' }), sku({ sellPrice: '12.1' })] },
    ['$12.10', 'up'],
  ],
  [
    'points and discount of the same sku as the price',
    {
      skus: [
        sku({ sellPrice: '90', originalPrice: '95', sellLoyaltyPoints: 10 }),
        sku({ sellPrice: '80', originalPrice: '80', sellLoyaltyPoints: null }),
      ],
    },
    ['$80.00', 'up'],
  ],
  [
    'the product’s prices for a sku without one',
    { sellPrice: '70', originalPrice: '75', skus: [sku({ sellPrice: null, originalPrice: '99' })] },
    ['$75.00', '$70.00'],
  ],
  [
    'a later sku’s price where the first has none',
    { skus: [sku({ sellPrice: null }), sku({ sellPrice: '0.0' })] },
    ['$0.00', 'up'],
  ],
  [
    'a member price that only a later sku has',
    { skus: [member('90'), member('80', '75.5'), member('85', '76')], currentCustomerRank: 'vo_primer' },
    ['Non-member', '$80.00', 'up', 'Member', '$75.50', 'up'],
  ],
  [
    'no member price above what everybody pays',
    { skus: [member('80'), member('150', '120')], currentCustomerRank: 'vo_primer' },
    ['$80.00', 'up'],
  ],
  ['no price of another rank', { skus: [member('90', '80')], currentCustomerRank: 'gold' }, ['$90.00']],
  [
    'the cheapest bundle, without discount and member price',
    {
      skus: [sku({ sellPrice: '10' }), bundle('90'), bundle('80.0', { sellPrice: '5', originalPrice: '7' })],
      currentCustomerRank: 'vo_primer',
    },
    ['$80.00', 'up'],
  ],
  ['a bundle of a single sku', { skus: [bundle('80')] }, ['$80.00', 'up']],
  ['a price on its way', { loading: true, sellPrice: '80' }, []],
])('shows %s', (_, props, expected) => {
  render(<ProductPriceView {...props} />);
  expect(texts()).toEqual(expected);
});

test('a reduced price has the sale colour', () => {
  const { rerender } = render(
    <ProductPriceView sellPrice="80" originalPrice="100" priceTextStyle={{ fontSize: 9 }} />,
  );
  expect(screen.getByText('$80.00')).toHaveStyle({ color: color('productPrice.discountPrice'), fontSize: 9 });
  rerender(<ProductPriceView skus={[bundle('80', { sellPrice: '5', originalPrice: '7' })]} />);
  expect(screen.getByText('$80.00')).toHaveStyle({ color: color('productPrice.price') });
});

test('the price as one text', () => {
  const { rerender } = render(
    <ProductPrice price="100" discountPrice="80" productQty={2} priceSeparator=" | " />,
  );
  expect(screen.getByText('$100.00 | 2 x $80.00')).toHaveAccessibleName('Former price $100.00 2 x $80.00');
  rerender(<ProductPrice price="100" discountPrice="100.50" priceLabelFunc={() => ' each'} />);
  expect(screen.getByText('$100.00 each')).toBeOnTheScreen();
  rerender(<ProductPrice price="100" discountPrice={null as never} />);
  expect(screen.toJSON()).toBeNull();
});
