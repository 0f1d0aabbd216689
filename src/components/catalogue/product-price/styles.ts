/*
 * Builds the price styles from the theme: `price` and `reducedPrice` for amounts inside price
 * tags, and the `plain` variants for a price shown as ordinary text.
 */
import { color, createStyleFactory, ThemeConst, ThemeStyles } from '@/theme';

export default createStyleFactory(() => {
  // The shared base of the three plain styles. They spread it first, so their own values win.
  const plainStyle = {
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 10,
    lineHeight: 18,
    fontWeight: '500',
    letterSpacing: 0.5,
    color: color('productPrice.price'),
  } as const;
  return {
    tags: { flexWrap: 'wrap', rowGap: 4 },
    price: { fontSize: 14, lineHeight: 14, color: color('productPrice.price') },
    reducedPrice: { color: color('productPrice.discountPrice') },
    plain: plainStyle,
    plainReduced: { ...plainStyle, color: color('productPrice.discountPrice') },
    plainOriginal: {
      ...plainStyle,
      fontSize: ThemeStyles.productPrice.fontSize * 0.75,
      lineHeight: 16,
      textDecorationLine: 'line-through',
      textDecorationStyle: 'solid',
      textDecorationColor: color('productPrice.price'),
    },
  };
});
