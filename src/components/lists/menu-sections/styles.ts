import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  page: { flex: 1, backgroundColor: color('list.background') },
  // The tab bar's big button reaches into the page.
  content: { paddingBottom: 32 },
  band: { height: 8 },
  title: {
    padding: 16,
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 18,
    fontWeight: 'bold',
    color: color('list.sectionHeader.title'),
  },
  separator: { height: StyleSheet.hairlineWidth, backgroundColor: color('list.item.separator') },
}));
