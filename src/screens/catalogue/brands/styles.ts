/*
 * Defines the styles of the sectioned brand list in a factory that the view calls while rendering.
 * Headings and rows share their height and horizontal padding, so their texts line up. The name
 * takes the free width of a row and thereby pushes the icon to the far edge.
 */
import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('background') },
  sectionHeader: {
    height: 48,
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: color('list.sectionHeader.background'),
  },
  sectionTitle: {
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 16,
    fontWeight: 'bold',
    color: color('list.sectionHeader.title'),
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 48,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: color('list.item.separator'),
  },
  name: { flex: 1, fontSize: 16, color: color('text') },
  disclosureIcon: { color: color('list.item.icon') },
}));
