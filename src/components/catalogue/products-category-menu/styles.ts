/*
 * Styles shared by the category tabs, the pill behind the selected tab and the loading skeleton.
 */
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => {
  const nameStyle = {
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 14,
    textAlign: 'center',
    color: color('menu.item.text'),
  } as const;
  // The vertical sizes depend on each other: 9 + 26 + 9 fills the container height of 44, and the
  // highlight's top of 9 lines its pill up with the tabs.
  return {
    container: { height: 44, marginBottom: 12 },
    shadow: { position: 'absolute', top: '100%', left: 0, right: 0, height: 8 },
    content: { paddingHorizontal: 16, paddingTop: 9, paddingBottom: 9 },
    highlight: { position: 'absolute', left: 0, top: 9, bottom: 9 },
    pill: { height: 26, borderRadius: 13, backgroundColor: color('menu.item.activeIndicator') },
    tab: { height: 26, paddingHorizontal: 12, justifyContent: 'center' },
    name: nameStyle,
    activeName: { ...nameStyle, fontWeight: 'bold', color: color('menu.item.textInverse') },
    overlay: { position: 'absolute', left: 0, right: 0 },
    loader: { height: 44 },
  };
});
