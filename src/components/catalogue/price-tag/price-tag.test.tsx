import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { PriceTag, PriceTagList, type PriceTagProps } from '.';

const texts = () =>
  screen.UNSAFE_queryAllByType(Text).map(({ props }) => [props.children].flat().filter(Boolean).join(''));

test.each<[string, PriceTagProps, string[]]>([
  ['a price', { sellPrice: '12.9' }, ['$12.90']],
  [
    'all parts in their order',
    {
      label: 'Member',
      sellLoyaltyPoints: '1200.50',
      originalPrice: 20,
      prefix: 'from',
      sellPrice: 12,
      suffix: 'up',
    },
    ['Member', '1,200.50 + ', '$20.00', 'from', '$12.00', 'up'],
  ],
  ['zero with a placeholder', { sellPrice: '0.00', sellPriceZeroPlaceholder: 'Free' }, ['Free']],
  ['zero without one', { sellPrice: 0 }, ['$0.00']],
  ['an empty placeholder', { sellPrice: 0, sellPriceZeroPlaceholder: '', suffix: 'up' }, ['', 'up']],
  ['a placeholder for another price', { sellPrice: 5, sellPriceZeroPlaceholder: 'Free' }, ['$5.00']],
  [
    'points only',
    {
      sellLoyaltyPoints: 1200,
      sellPrice: 0,
      sellPriceZeroPlaceholder: 'Free',
      sellLoyaltyPointsOnlySellPricePlaceholder: 'pts',
    },
    ['1,200', 'pts'],
  ],
  [
    'points whose placeholder is missing',
    { sellLoyaltyPoints: 1200, sellPrice: 0, sellPriceZeroPlaceholder: 'Free' },
    ['1,200 + ', '$0.00'],
  ],
  ['no points, no discount', { sellLoyaltyPoints: '0.0', sellPrice: 1, originalPrice: '0.00' }, ['$1.00']],
])('%s', (_, props, expected) => {
  render(<PriceTag {...props} />);
  expect(texts()).toEqual(expected);
  expect(screen.UNSAFE_queryAllByType(Icon)).toHaveLength(
    expected.some((text) => text.startsWith('1,200')) ? 1 : 0,
  );
});

test('a price in points is spoken with its unit, which otherwise only a picture shows', () => {
  render(<PriceTag sellLoyaltyPoints={1200} sellPrice={5} />);
  expect(screen.getByText('1,200 + ')).toHaveAccessibleName('1,200 pts + ');
});

test('the lines between tags go when the tags wrap, and their space stays', () => {
  const divider = { width: 3 };
  render(<PriceTagList items={[{ sellPrice: 1 }, false, { sellPrice: 2 }]} dividerStyle={divider} />);
  const dividers = () =>
    screen.UNSAFE_getAllByType(View).filter(({ props }) => props.style?.includes?.(divider));
  expect([texts(), dividers()]).toEqual([['$1.00', '$2.00'], [expect.anything()]]);

  const [list, tag] = screen.UNSAFE_getAllByType(View).filter(({ props }) => props.onLayout);
  const measure = (view: typeof list, height: number) =>
    act(() => void fireEvent(view!, 'layout', { nativeEvent: { layout: { height } } }));
  measure(tag, 30);
  measure(list, 60);
  expect(dividers()).toEqual([]);
  expect(screen.root).toHaveStyle({ paddingHorizontal: 6.5 });
  measure(list, 30);
  expect(dividers()).toHaveLength(1);
});
