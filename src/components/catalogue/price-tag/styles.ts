/*
 * Styles both a single price tag and a list of tags. `align` sets the label's text alignment and,
 * when it is 'right', moves the price row to the end. The list calls the factory without
 * arguments, so the parameter needs its defaults.
 */
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(({ align = 'left' }: { align?: 'left' | 'right' } = {}) => {
  const priceStyle = {
    fontSize: 14,
    lineHeight: 14,
    color: color('productPrice.price'),
  };
  // The divider takes 1 + 2 * 6 = 13 units of width. `DIVIDER_WIDTH` in the list component must
  // change with it.
  return {
    label: {
      fontSize: 10,
      lineHeight: 10,
      color: color('productPrice.label'),
    },
    alignment: { textAlign: align },
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      // Align the text by its baseline, because Chinese characters use a taller font than digits.
      alignContent: 'flex-end',
      alignItems: 'baseline',
      ...(align === 'right' && { justifyContent: 'flex-end' }),
      columnGap: 3,
      minHeight: 20,
      transform: [{ translateY: -3 }],
    },
    icon: { width: 14, height: 14, alignSelf: 'center', color: color('productPrice.price') },
    price: priceStyle,
    originalPrice: { ...priceStyle, fontSize: 12, lineHeight: 12, textDecorationLine: 'line-through' },
    tag: { maxWidth: '100%' },
    list: { flexDirection: 'row', alignItems: 'center' },
    divider: {
      width: 1,
      height: 23,
      marginHorizontal: 6,
      borderRadius: 0.5,
      backgroundColor: color('productPrice.divider'),
    },
  };
});
