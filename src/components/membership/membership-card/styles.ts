import { color, createStyleFactory, hexToRgba, ThemeConst } from '@/theme';

export default createStyleFactory((screenWidth: number) => {
  const width = screenWidth - 40;
  const height = 0.55 * width;
  const diagonal = Math.hypot(width, height);
  const angle = (Math.atan(width / height) * 180) / Math.PI;
  const text = { fontSize: 14, textAlign: 'left', color: color('membershipCard.text') } as const;
  return {
    frame: {
      marginVertical: 16,
      marginHorizontal: 20,
      borderRadius: 10,
      backgroundColor: '#000000',
      boxShadow: '1px 1px 10px rgba(0,0,0,0.3)',
    },
    card: { borderRadius: 10, overflow: 'hidden' },
    fullCard: { height },
    compactCard: {
      flexDirection: 'row',
      alignItems: 'flex-start',
      justifyContent: 'space-between',
      gap: 16,
      padding: 16,
    },
    reflectionFrame: {
      position: 'absolute',
      bottom: 0,
      left: width - diagonal,
      width: 2 * diagonal,
      height: 2 * height,
      justifyContent: 'flex-end',
      transform: [{ rotate: `${angle - 90}deg` }],
      pointerEvents: 'none',
    },
    reflection: {
      width: diagonal,
      height,
      backgroundColor: hexToRgba(
        color('membershipCard.reflector'),
        ThemeConst.membershipCardReflectorOpacity,
      ),
    },
    qrButton: { padding: 12, borderRadius: 28, backgroundColor: color('membershipCard.qrCode.background') },
    qrCorner: { position: 'absolute', top: 16, right: 16 },
    qrIcon: { color: color('membershipCard.qrCode.color') },
    logo: { position: 'absolute', top: 20, left: 20, pointerEvents: 'none' },
    information: { position: 'absolute', left: 16, right: 16, bottom: 12, gap: 4, pointerEvents: 'none' },
    row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
    text,
    // Prevents a long customer name from squeezing the rank to one character per line.
    rank: { ...text, flexShrink: 0, maxWidth: '50%', fontWeight: 'bold' },
    name: { ...text, flexShrink: 1 },
    expiry: { ...text, marginLeft: 'auto', textAlign: 'right' },
    greeting: { flexShrink: 1, pointerEvents: 'none' },
    greetingText: { ...text, fontSize: 16, marginBottom: 6 },
    points: { flexShrink: 0, alignItems: 'center', gap: 4, pointerEvents: 'none' },
    pointsIcon: { color: color('membershipCard.text') },
    pointsText: { ...text, fontSize: 16 },
  };
});
