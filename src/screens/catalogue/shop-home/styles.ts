import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ScreenHeight, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('background') },
  content: { paddingTop: 16 },
  // Fills the screen while the content loads. Otherwise, the sections below would be visible and then jump.
  loading: { height: ScreenHeight(), paddingBottom: ScreenHeight() / 2 },
  hidden: { display: 'none' },
  pills: { marginTop: 10 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 44,
    paddingHorizontal: 20,
    borderBottomWidth: 2,
    borderColor: 'transparent',
  },
  selectedPill: { borderColor: color('menu.item.activeIndicator') },
  pillText: {
    flexShrink: 1,
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 16,
    fontWeight: 'bold',
  },
  // The lowest opacity at which the text still has enough contrast.
  unselectedPillText: { opacity: 0.65 },
  dropdownIcon: { color: color('menu.item.activeIndicator') },
  accordion: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: color('list.item.separator') },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 44,
    paddingHorizontal: 20,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: color('list.item.separator'),
  },
  indentedRow: { paddingLeft: 36 },
  rowText: { flex: 1, fontSize: 15 },
  disclosureIcon: { color: color('list.item.icon') },
}));
