/*
 * Styles a product list screen: its toolbar, its header with title, count and search, and the line
 * between items. Colours come from theme keys, looked up inside the factory's callback rather than
 * kept in module constants.
 */
import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ThemeConst } from '@/theme';

/**
 * `title` takes the free width of its row, which pushes `count` to the right edge.
 * `StyleSheet.hairlineWidth` gives the thinnest line the device can draw, while `divider` is a
 * full unit wide.
 */
export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('background') },
  body: { flex: 1 },
  message: { marginTop: 96 },

  toolbar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: color('list.item.separator'),
  },
  divider: { width: 1, height: 30, backgroundColor: color('list.item.separator') },

  header: { marginTop: 15, gap: 4, paddingBottom: 6 },
  searchBar: { paddingTop: 0, paddingBottom: 8 },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 32,
    paddingVertical: 6,
    paddingHorizontal: 16,
  },
  title: {
    flex: 1,
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 16,
    fontWeight: 'bold',
    color: color('text'),
  },
  titleWithoutCount: { textAlign: 'center' },
  // As wide as the search icon and its gap, so that the title stays centred.
  titleNextToSearchButton: { marginLeft: 34 },
  count: {
    fontSize: 14,
    textAlign: 'right',
    color: color('textAux'),
  },
  searchIcon: { color: color('text') },
  disabled: { opacity: 0.5 },

  separator: {
    height: StyleSheet.hairlineWidth,
    marginBottom: 16,
    backgroundColor: color('list.item.separator'),
  },
}));
