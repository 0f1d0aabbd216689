import { StyleSheet } from 'react-native';
import { color, createStyleFactory } from '@/theme';
import { addAlpha } from '@/theme/color-functions';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('list.background') },
  table: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 16,
    borderBottomWidth: 8,
    borderColor: color('list.sectionHeader.background'),
    backgroundColor: color('list.item.background'),
  },
  tableTitle: { fontSize: 16 },
  tableLabel: { fontSize: 16, fontWeight: 'bold' },
  row: {
    gap: 10,
    padding: 16,
    paddingRight: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: color('list.item.separator'),
    backgroundColor: color('list.item.background'),
  },
  removingRow: { backgroundColor: addAlpha(color('list.item.activeBackground'), '04') },
  content: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, minHeight: 24 },
  titleColumn: { flex: 1, gap: 5 },
  title: { fontSize: 14, color: color('card.title') },
  detail: { fontSize: 14, color: color('card.content') },
  quantity: {
    minWidth: 20,
    padding: 3,
    overflow: 'hidden',
    borderRadius: 3,
    fontSize: 14,
    textAlign: 'center',
    backgroundColor: color('customLabel.info.background'),
  },
  error: { fontSize: 12, color: color('card.error') },
  errorName: { fontSize: 8 },
  removeButton: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    minHeight: 24,
  },
  lockedButton: { opacity: 0.4 },
  removeButtonText: { fontSize: 14, color: color('card.error') },
}));
