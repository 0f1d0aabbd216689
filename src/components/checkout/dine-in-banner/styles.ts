import { StyleSheet } from 'react-native';
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => {
  const textColor = color('dineInBanner.text.default');
  const highlightColor = color('dineInBanner.text.highlight');
  return {
    bar: {
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderColor: color('card.border'),
      backgroundColor: color('dineInBanner.background.default'),
    },
    highlighted: { backgroundColor: color('dineInBanner.background.highlight') },
    collapsed: { borderColor: 'transparent' },
    tab: {
      paddingVertical: 14,
      borderBottomLeftRadius: 10,
      borderBottomRightRadius: 10,
      backgroundColor: color('bottomSheet.header.background'),
      boxShadow: '0 2px 4px rgba(0, 0, 0, 0.12)',
    },
    tabText: { fontSize: 14, textAlign: 'center', color: color('bottomSheet.header.text') },
    content: { gap: 10, paddingHorizontal: 16, paddingVertical: 10 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    grow: { flex: 1 },
    message: { marginBottom: 0, fontSize: 14, color: highlightColor },
    label: { fontSize: 12, color: textColor },
    cardIcon: { color: highlightColor },
    infoIcon: { color: textColor },
    guestMessage: { fontSize: 14, color: textColor },
    guestButtons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: 24 },
    guestButton: { fontSize: 14, fontWeight: 'bold', color: highlightColor },
  };
});
