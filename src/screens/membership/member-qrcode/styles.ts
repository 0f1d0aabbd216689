import { color, createStyleFactory } from '@/theme';
import { addAlpha } from '@/theme/color-functions';

export default createStyleFactory(() => ({
  screen: { flex: 1 },
  topBar: {
    height: 30,
    marginTop: 12,
    paddingRight: 24,
    alignItems: 'flex-end',
    justifyContent: 'center',
    zIndex: 1,
  },
  roundButton: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color('memberQrCode.button.background'),
  },
  infoButton: { width: 24, height: 24, borderRadius: 12 },
  closeButton: { width: 56, height: 56, borderRadius: 28 },
  icon: { color: color('memberQrCode.button.icon') },
  // Let only the card scroll on small phones, so that the close button stays visible.
  scrollView: { flexGrow: 3, flexShrink: 1 },
  body: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    alignSelf: 'center',
    width: 284,
    maxWidth: '100%',
    gap: 26,
  },
  logoRow: { alignItems: 'center' },
  card: {
    alignItems: 'center',
    padding: 16,
    paddingBottom: 40,
    borderRadius: 26,
    backgroundColor: color('memberQrCode.body.background'),
  },
  emptyText: { marginTop: 18, fontSize: 12, textAlign: 'center', color: color('card.info') },
  code: { marginTop: 24, marginHorizontal: 24 },
  membershipCode: { fontSize: 14, fontWeight: 'bold', textAlign: 'center', color: color('card.title') },
  pill: {
    minHeight: 32,
    marginTop: 11,
    paddingHorizontal: 16,
    justifyContent: 'center',
    borderRadius: 32,
    backgroundColor: addAlpha(color('clock') ?? '', '1a'),
  },
  pillText: { marginTop: 0, fontSize: 12, color: color('clock') },
  note: { marginTop: 14, fontSize: 14, textAlign: 'center', color: color('card.info') },
  closeArea: { flexGrow: 2, paddingTop: 26, alignItems: 'center' },
  footer: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  switchLabel: { flex: 1, fontSize: 14, textAlign: 'left' },
}));
