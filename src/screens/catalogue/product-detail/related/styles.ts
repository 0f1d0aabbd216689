import { color, ScreenWidth, styleFactory, ThemeConst } from '@/theme';

export default styleFactory(() => {
  const text = {
    fontSize: 14,
    color: color('productDetail.variantLabel'),
  };
  return {
    heading: { paddingHorizontal: 16, marginBottom: 20 },
    row: { paddingHorizontal: 21, columnGap: 15 },
    card: { width: ScreenWidth() / 2.5 - 15 },
    picture: { borderRadius: 4, overflow: 'hidden' },
    heart: { position: 'absolute', top: 2, right: 2 },
    title: { marginTop: 6 },
    titleText: { ...text, fontFamily: ThemeConst.fontFamilyTitle, color: color('card.title') },
    text: { ...text, marginTop: 2 },
    prices: { marginTop: 6 },
    price: { fontFamily: ThemeConst.fontFamilySubtitle, color: color('productPrice.price') },
  };
});
