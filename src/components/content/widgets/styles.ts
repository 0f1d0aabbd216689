import { color, createStyleFactory, ThemeConst } from '@/theme';

export const widgetStyles = createStyleFactory(() => ({
  widget: { marginTop: 16, marginBottom: 4 },
  inset: { paddingHorizontal: 16 },
  header: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  title: {
    flexShrink: 1,
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 18,
    fontWeight: 'bold',
    color: color('contentGroup.header.title'),
  },
  indicator: { alignSelf: 'center' },
  more: { flexShrink: 0, marginLeft: 'auto', paddingLeft: 8 },
  moreText: { fontSize: 14, textAlign: 'right', color: color('contentGroup.header.link') },
  strip: { gap: 12, paddingHorizontal: 16, paddingVertical: 14 },
  raised: {
    borderRadius: 12,
    backgroundColor: color('card.background'),
    boxShadow: '0 1px 8px rgba(0,0,0,0.12)',
  },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 88, padding: 12 },
  singleCard: { marginHorizontal: 16, marginVertical: 14 },
  skeleton: { height: 88 },
  thumbnail: { width: 64, borderRadius: 6, overflow: 'hidden' },
  textColumn: { flex: 1, alignItems: 'flex-start', gap: 3 },
  name: { maxWidth: '100%', fontSize: 15, fontWeight: 'bold', color: color('card.title') },
  label: { fontSize: 12, color: color('card.title') },
  detail: { fontSize: 13, color: color('card.content') },
  emptyStateIcon: { color: color('primary') },
  emptyStateButton: { minWidth: 80 },
}));
