import { color, createStyleFactory } from '@/theme';

/** The base styles of all coupon cards. */
export const couponsItemStyles = createStyleFactory(() => ({
  container: {
    marginHorizontal: 16,
    padding: 16,
    paddingBottom: 12,
    borderRadius: 15,
    backgroundColor: color('card.background'),
    boxShadow: '0 0 12px rgba(0,0,0,0.1)',
  },
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  imageContainer: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: 70,
    height: 70,
    borderRadius: 4,
    overflow: 'hidden',
  },
  image: { position: 'absolute', width: 70, height: 70 },
  details: { flex: 1, marginLeft: 82, minHeight: 70, gap: 2 },
  title: { fontSize: 16, fontWeight: 'bold', color: color('card.title') },
  excerpt: { fontSize: 14, color: color('card.content') },
  footer: { marginTop: 18, gap: 12 },
  periodContainer: { flexShrink: 1 },
  periodTitle: { marginBottom: 3, fontSize: 12, color: color('card.title') },
  period: { fontSize: 12, color: color('card.content') },
  pointsContainer: { flexShrink: 0, alignSelf: 'flex-end' },
  points: { fontSize: 12, fontWeight: 'bold', textAlign: 'right', color: color('card.title') },
  // Round the label's corner here, because clipping the card would also cut off its shadow on iOS.
  label: { position: 'absolute', top: 0, left: 0, borderTopLeftRadius: 15, paddingHorizontal: 10 },
  hrLine: { marginVertical: 8 },
  periodIcon: { top: 2 },
  footerNote: { marginTop: 10 },
  messageContainer: { flexShrink: 1, marginRight: 10 },
  message: { fontSize: 12, color: color('card.content') },
}));
