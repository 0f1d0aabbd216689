/*
 * Defines the styles shared by the header, the rows and the footer of the profile screen. The
 * components call the exported function while rendering and combine entries in arrays, where later
 * ones override earlier ones. Colors are looked up inside the factory callback rather than when
 * the module loads.
 */
import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => {
  // The header, rows, addresses and footer share this background, so change it here to keep them
  // alike.
  const backgroundColor = color('list.item.background');
  const titleColor = color('card.title');
  // Some entries depend on each other's layout. `identity` takes the free width, which pushes the
  // edit button to the edge. `column` may shrink, so that a long value wraps instead of pushing
  // the arrow out of the row.
  return {
    header: { flexDirection: 'row', alignItems: 'flex-start', gap: 16, padding: 16, backgroundColor },
    avatar: { paddingTop: 4 },
    identity: { flex: 1, alignItems: 'flex-start' },
    name: { maxWidth: '100%', fontFamily: ThemeConst.fontFamilySubtitle, fontSize: 20, color: titleColor },
    membershipCode: { fontSize: 12, color: color('card.info') },
    rankLabel: { marginTop: 3, marginLeft: 0 },
    editButton: { minWidth: 70 },

    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      padding: 16,
      backgroundColor,
    },
    column: { flexShrink: 1, gap: 2 },
    text: { fontSize: 14 },
    label: { fontSize: 14, color: titleColor },
    value: { fontSize: 14, color: color('card.content') },
    disclosureIcon: { color: color('list.item.icon') },

    address: { paddingTop: 20, paddingHorizontal: 20, backgroundColor },
    addressContent: { paddingBottom: 20 },
    underlined: {
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: color('list.item.separator'),
    },
    addressText: { fontSize: 16, lineHeight: 24, color: titleColor },
    addressName: { fontWeight: 'bold' },
    addressTypes: { flexDirection: 'row', gap: 27 },
    addressType: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 9 },
    tick: { color: color('input.default.fill') },
    addressTypeText: {
      fontFamily: ThemeConst.fontFamilyTitle,
      fontSize: 14,
      lineHeight: 24,
      textTransform: 'uppercase',
      color: titleColor,
    },

    footerBlock: { gap: 16, marginTop: 8, padding: 16, backgroundColor },
    dangerButton: { borderColor: color('danger') },
    dangerText: { color: color('danger') },
    pressedButton: { opacity: 0.5 },
  };
});
