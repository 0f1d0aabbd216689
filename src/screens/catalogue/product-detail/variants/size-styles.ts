/*
 * Builds the styles shared by the size selectors, the size label and the points balance. Colours
 * are read from the theme inside the factory, and `isInline` changes only the layout of `label`.
 */
import { color, createStyleFactory } from '@/theme';

/**
 * Both defaults are needed so that callers without a label can simply call `styles()`.
 */
export default createStyleFactory(({ isInline = false }: { isInline?: boolean } = {}) => {
  // Spread first in `name` and `soldOut`, so `soldOut` can override the size of 15 with 14.
  const textStyle = { fontSize: 15 };
  return {
    field: { marginTop: 16, minHeight: 72 },
    header: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      alignItems: 'center',
      columnGap: 16,
      minHeight: 18,
    },
    sizeGuide: {
      fontSize: 12,
      color: color('productDetail.variantLabel'),
      textDecorationLine: 'underline',
    },
    picker: { marginTop: 10 },
    list: {
      marginTop: 20,
      marginHorizontal: -16,
      borderTopWidth: 8,
      borderTopColor: color('list.background'),
    },
    listHeader: { paddingTop: 20, paddingHorizontal: 16, paddingBottom: 8 },
    listTitle: { marginBottom: 0 },
    label: isInline
      ? { flexDirection: 'row', alignItems: 'center', columnGap: 20 }
      : { alignItems: 'flex-start', rowGap: 5 },
    name: { ...textStyle, color: color('text') },
    soldOut: { ...textStyle, fontSize: 14, color: color('textAux') },
    pointsIcon: { width: 14, height: 14, color: color('text') },
  };
});
