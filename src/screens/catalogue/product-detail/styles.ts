/*
 * Builds the page's style table in a callback, so the colours are looked up whenever
 * `createStyleFactory` runs it. Two base objects carry the common text and heading values, and
 * entries spread them before adding their own keys.
 */
import { color, createStyleFactory, ThemeConst } from '@/theme';

/**
 * Used by both `contentRow` and `sectionInset`, so their contents line up. `sectionContainer` sets
 * no horizontal padding, so content outside a `sectionInset` reaches its edges.
 */
const HORIZONTAL_PADDING = 16;

/** Styles shared by the page and its sections. */
export const productDetailStyles = createStyleFactory(() => {
  // Overrides must come after the spread: `productDetailSubtitle` keeps the 14/20 size but
  // replaces the colour.
  const textStyle = {
    fontSize: 14,
    lineHeight: 20,
    color: color('card.content'),
  };
  // Has no size, so each entry that spreads it sets its own `fontSize` and `lineHeight`, such as
  // 18/24 for `descriptionHeader` and 16/22 for `h3`.
  const headingStyle = { fontFamily: ThemeConst.fontFamilyTitle, color: color('card.title') };
  return {
    container: { flex: 1, backgroundColor: color('card.background') },
    header: { paddingBottom: 20 },
    /** A row above the add-ons, such as the title or the price. */
    contentRow: { paddingHorizontal: HORIZONTAL_PADDING, paddingTop: 12 },
    /** A section with a wide separator above it. */
    sectionContainer: {
      borderTopWidth: 8,
      borderTopColor: color('list.background'),
      paddingTop: 20,
      paddingBottom: 24,
    },
    sectionInset: { paddingHorizontal: HORIZONTAL_PADDING },
    descriptionHeader: {
      ...headingStyle,
      fontSize: 18,
      lineHeight: 24,
      fontWeight: 'bold',
      marginBottom: 12,
    },
    descriptionText: textStyle,

    productDetailTitle: {
      fontFamily: ThemeConst.fontFamilyProductTitle,
      fontSize: 20,
      lineHeight: 26,
      fontWeight: 'bold',
      color: color('productDetail.title'),
    },
    productDetailSubtitle: { ...textStyle, color: color('card.subtitle') },
    priceContainer: { minHeight: 36 },
    productPrice: { fontSize: 18, lineHeight: 20 },

    imagesBelowContent: { marginTop: 16 },
    favouriteBtn: { position: 'absolute', top: 8, right: 8 },
    favouriteBtnWithoutImage: { alignSelf: 'flex-end', margin: 8 },

    /** Matches the skeleton height, to avoid a layout shift. */
    colors: { minHeight: 70 },
    variantHeader: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 20 },
    sectionTitle: {
      fontSize: 14,
      fontWeight: 'bold',
      color: color('productDetail.variantLabel'),
    },

    p: { ...textStyle, marginBottom: 18 },
    h1: { ...headingStyle, fontSize: 18, lineHeight: 22, marginBottom: 10 },
    h2: { ...headingStyle, fontSize: 18, lineHeight: 22, marginBottom: 10 },
    h3: { ...headingStyle, fontSize: 16, lineHeight: 22, marginBottom: 10 },
  };
});
