import { StyleSheet } from 'react-native';
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('list.sectionHeader.background') },
  empty: { backgroundColor: color('card.background') },
  message: { marginTop: 200 },
  // Raises the message on small phones. The tab bar's large button would otherwise cover the message.
  raisedMessage: { marginTop: 64 },
  // Keeps the retry button visible on small phones, where the header above the list leaves little space.
  failure: { marginTop: 64 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    padding: 16,
    backgroundColor: color('list.item.background'),
  },
  // Draw the line inside the row above, where it takes up no height. FlashList ignores height differences of
  // one pixel, so the next row may start a pixel early and would cover a line below the row.
  divider: { marginTop: -2 * StyleSheet.hairlineWidth, marginBottom: StyleSheet.hairlineWidth },
  textColumn: { flexShrink: 1, maxWidth: '80%', gap: 4 },
  title: { fontSize: 14, color: color('card.title') },
  content: { fontSize: 14, color: color('card.content') },
  info: { fontSize: 14, color: color('card.info') },
  points: { flexShrink: 0, fontSize: 16, fontWeight: 'bold' },
}));
