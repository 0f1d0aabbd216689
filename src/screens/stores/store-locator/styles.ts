/*
 * Holds the styles for the screen around the store rows: the search bar, headings, empty message
 * and optional bottom sheet.
 */
import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => {
  // Shared by the top bar and the bordered headings, so their lines stay identical.
  const bottomBorderStyle = {
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: color('list.item.separator'),
  };
  // The list applies `borderedHeading` after `heading`, so its bottom padding of 16 replaces the 0
  // and leaves room above the line. In the reverse order the 0 would win.
  return {
    screen: { flex: 1 },
    // The modal route already dims the screen below, so keep the sheet's own overlay transparent.
    transparentOverlay: { backgroundColor: 'transparent' },
    sheet: { flexGrow: 1 },
    sheetBody: { flexBasis: 0 },
    topBar: { flexDirection: 'row', alignItems: 'center', ...bottomBorderStyle },
    searchBar: { flex: 1 },
    filterButton: { marginRight: 20 },
    filterIcon: { color: color('icon') },
    dot: { top: -6, right: -5 },
    heading: {
      padding: 16,
      paddingBottom: 0,
      fontFamily: ThemeConst.fontFamilyTitle,
      fontSize: 16,
      fontWeight: 'bold',
    },
    borderedHeading: { paddingBottom: 16, ...bottomBorderStyle },
    emptyContent: { marginTop: 180 },
    emptyText: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: color('card.content') },
    clearFilters: { padding: 16 },
  };
});
