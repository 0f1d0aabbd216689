import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  page: { flex: 1, backgroundColor: color('list.background') },
  // Keeps the last row clear of the tab bar's large button, which sticks out over the page.
  content: { paddingBottom: 32 },
  sectionGap: { height: 8 },
  title: {
    padding: 16,
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 18,
    fontWeight: 'bold',
    color: color('list.sectionHeader.title'),
  },
  separator: { height: StyleSheet.hairlineWidth, backgroundColor: color('list.item.separator') },
}));
