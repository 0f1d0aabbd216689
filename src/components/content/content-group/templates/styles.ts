import { color, createStyleFactory, ThemeConst } from '@/theme';

export const contentGroupTemplateStyles = createStyleFactory(() => {
  const textStyle = { fontSize: 14, color: color('contentGroup.text') };
  return {
    bannerBox: { backgroundColor: color('card.background') },
    clipped: { overflow: 'hidden' },
    shadow: { boxShadow: '0 0 12px rgba(0,0,0,0.15)' },
    grid: { flexDirection: 'row', flexWrap: 'wrap' },
    cell: { width: '50%', marginBottom: 12 },
    leftCell: { marginRight: 8 },
    rightCell: { marginLeft: 8 },
    // Use the minimum height of a touch target, so that the touch areas of adjacent rows don't overlap.
    listRow: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
    listText: { ...textStyle, flexShrink: 1, fontSize: 15 },
    listArrow: { flexShrink: 0, marginLeft: 10, color: color('contentGroup.icon') },
    text: { ...textStyle, lineHeight: 20 },
    title: { ...textStyle, fontFamily: ThemeConst.fontFamilyTitle, fontSize: 18, fontWeight: 'bold' },
    highlights: { ...textStyle, fontWeight: 'bold' },
  };
});
