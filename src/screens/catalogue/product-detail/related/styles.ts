/*
 * Styles for the recommendation cards, whose width follows from the screen width and whose texts
 * share one base style.
 */
import { color, createStyleFactory, ScreenWidth, ThemeConst } from '@/theme';

export default createStyleFactory(() => {
  // `as const` keeps `'center'` a literal type, which the `textAlign` style requires.
  const textStyle = {
    fontSize: 14,
    textAlign: 'center',
    color: color('productDetail.variantLabel'),
  } as const;
  // A card and the gap after it together take 1 / 2.5 of the screen width: at 375, that is 135 +
  // 15 = 150. The 15 in `card` must therefore stay equal to the `columnGap` of `row`.
  return {
    section: { paddingTop: 15, paddingBottom: 15 },
    heading: { paddingHorizontal: 16, marginBottom: 20 },
    row: { paddingHorizontal: 21, columnGap: 15 },
    card: { width: ScreenWidth() / 2.5 - 15 },
    image: { borderRadius: 4, overflow: 'hidden' },
    favouriteButton: { position: 'absolute', top: 2, right: 2 },
    title: { marginTop: 6 },
    titleText: { ...textStyle, fontFamily: ThemeConst.fontFamilyTitle, color: color('card.title') },
    text: { ...textStyle, marginTop: 2 },
    coloursHint: { ...textStyle, marginTop: 6 },
    prices: { marginTop: 6, justifyContent: 'center' },
    // Match the height of the price, to avoid a layout shift when the price loads.
    pricesLoading: { height: 20, justifyContent: 'flex-end', alignItems: 'center' },
    price: { fontFamily: ThemeConst.fontFamilySubtitle, color: color('productPrice.price') },
  };
});
