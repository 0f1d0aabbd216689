/*
 * Renders price tags and compares the contents of their text elements in tree order, so each table
 * case checks both which parts appear and their sequence. The list test sends layout events by
 * hand, because no real layout runs here, and follows the dividers as the reported heights change.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { PriceTag, PriceTagList, type PriceTagProps } from '.';

/**
 * Flattens the children, because a text element can have one child or several. A text whose
 * content is empty still yields an entry, so it stays visible to the assertions.
 */
const getTextContents = () =>
  screen.UNSAFE_queryAllByType(Text).map(({ props }) => [props.children].flat().filter(Boolean).join(''));

test.each<[string, PriceTagProps, string[]]>([
  ['shows the selling price', { sellPrice: '12.9' }, ['$12.90']],
  [
    'shows all parts of the price tag in order',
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
  [
    'shows the placeholder instead of a price of zero',
    { sellPrice: '0.00', sellPriceZeroPlaceholder: 'Free' },
    ['Free'],
  ],
  ['shows a price of zero if there is no placeholder', { sellPrice: 0 }, ['$0.00']],
  [
    'hides a price of zero if the placeholder is empty',
    { sellPrice: 0, sellPriceZeroPlaceholder: '', suffix: 'up' },
    ['', 'up'],
  ],
  [
    'ignores the placeholder if the price is above zero',
    { sellPrice: 5, sellPriceZeroPlaceholder: 'Free' },
    ['$5.00'],
  ],
  [
    'shows the loyalty points placeholder for items that cost only points',
    {
      sellLoyaltyPoints: 1200,
      sellPrice: 0,
      sellPriceZeroPlaceholder: 'Free',
      sellLoyaltyPointsOnlySellPricePlaceholder: 'pts',
    },
    ['1,200', 'pts'],
  ],
  [
    'shows points and a price of zero if the loyalty points placeholder is missing',
    { sellLoyaltyPoints: 1200, sellPrice: 0, sellPriceZeroPlaceholder: 'Free' },
    ['1,200 + ', '$0.00'],
  ],
  [
    'hides the points and the original price if they are zero',
    { sellLoyaltyPoints: '0.0', sellPrice: 1, originalPrice: '0.00' },
    ['$1.00'],
  ],
])('%s', (_title, props, expected) => {
  render(<PriceTag {...props} />);
  expect(getTextContents()).toEqual(expected);
  // The icon is rendered only together with points. In this table, points are the only texts that
  // start with "1,200", including "1,200.50 + ".
  expect(screen.UNSAFE_queryAllByType(Icon)).toHaveLength(
    expected.some((text) => text.startsWith('1,200')) ? 1 : 0,
  );
});

test('announces the unit of loyalty points, which is shown as an icon', () => {
  render(<PriceTag sellLoyaltyPoints={1200} sellPrice={5} />);
  expect(screen.getByText('1,200 + ')).toHaveAccessibleName('1,200 pts + ');
});

test("hides the dividers when the price tags wrap, but reserves the dividers' space", () => {
  const divider = { width: 3 };
  render(<PriceTagList items={[{ sellPrice: 1 }, false, { sellPrice: 2 }]} dividerStyle={divider} />);
  // Finds dividers by the identity of the style object. The optional calls skip views that have no
  // style or whose style is a plain object instead of an array.
  const getDividers = () =>
    screen.UNSAFE_getAllByType(View).filter(({ props }) => props.style?.includes?.(divider));
  expect([getTextContents(), getDividers()]).toEqual([['$1.00', '$2.00'], [expect.anything()]]);

  // Just the list and its first tag have a layout handler, and the list comes first because it is
  // the outer view.
  const [listView, tagView] = screen.UNSAFE_getAllByType(View).filter(({ props }) => props.onLayout);
  const changeHeight = (view: typeof listView, height: number) =>
    act(() => void fireEvent(view!, 'layout', { nativeEvent: { layout: { height } } }));
  // A tag height of 30 puts the wrapping threshold at 1.9 * 30 = 57, so a list height of 60 counts
  // as wrapped.
  changeHeight(tagView, 30);
  changeHeight(listView, 60);
  expect(getDividers()).toEqual([]);
  // Two tags have one divider between them, so (2 - 1) * 13 / 2 = 6.5 is reserved on each side.
  expect(screen.root).toHaveStyle({ paddingHorizontal: 6.5 });
  changeHeight(listView, 30);
  expect(getDividers()).toHaveLength(1);
});
