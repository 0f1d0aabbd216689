import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('list.sectionHeader.background') },
  spacer: { height: 16 },
  card: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 12,
    marginHorizontal: 16,
    padding: 16,
    borderRadius: 10,
    backgroundColor: color('card.background'),
    boxShadow: '0 1px 4px rgba(0,0,0,0.08)',
  },
  textColumn: { flex: 1, gap: 4 },
  // Let the label wrap below the store name on narrow phones. Otherwise, the name would be cut off, and store
  // names often differ only at the end.
  titleRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', columnGap: 8, rowGap: 4 },
  title: { flexGrow: 1, flexShrink: 1, fontSize: 16, fontWeight: 'bold', color: color('card.title') },
  label: {
    paddingVertical: 3,
    paddingHorizontal: 6,
    borderRadius: 4,
    backgroundColor: color('card.label.warning.background'),
  },
  labelText: { fontSize: 12, color: color('card.label.warning.text') },
  detailText: { fontSize: 12, color: color('card.info') },
  status: { flexDirection: 'row', alignItems: 'center', gap: 5, marginTop: 2 },
}));
