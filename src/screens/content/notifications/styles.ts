import { StyleSheet } from 'react-native';
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 70,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: color('list.item.separator'),
    backgroundColor: color('list.item.background'),
  },
  unreadRow: { backgroundColor: color('list.item.unreadBackground') },
  thumbnail: { width: 46, height: 46, borderRadius: 23, overflow: 'hidden' },
  textColumn: { flex: 1, gap: 3 },
  titleRow: { flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1, fontSize: 14, fontWeight: 'bold' },
  dot: { position: 'relative', top: 0, right: 0, marginLeft: 5 },
  summary: { fontSize: 13, lineHeight: 18 },
  time: { fontSize: 12, color: color('textAux') },
  icon: { color: color('list.item.icon') },
}));
