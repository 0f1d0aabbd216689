import { color, createStyleFactory } from '@/theme';

export const couponGridCardStyles = createStyleFactory(() => ({
  card: {
    width: '48%',
    borderRadius: 15,
    backgroundColor: color('card.background'),
    boxShadow: '0 0 12px rgba(0,0,0,0.1)',
  },
  // Clip the content in a separate view, because clipping the card would also cut off its shadow on iOS.
  clippedContent: { flexGrow: 1, borderRadius: 15, overflow: 'hidden' },
  name: {
    flexGrow: 1,
    minHeight: 52,
    paddingTop: 10,
    paddingHorizontal: 10,
    fontSize: 14,
    fontWeight: 'bold',
    color: color('card.content'),
  },
  footer: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 5,
    paddingHorizontal: 10,
    paddingBottom: 12,
  },
  note: { fontSize: 14, fontWeight: 'bold', textAlign: 'right', color: color('card.title') },
  pill: { flexGrow: 1 },
  label: { position: 'absolute', top: 0, left: 0, paddingHorizontal: 10 },
}));
