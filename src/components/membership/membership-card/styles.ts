import { color, createStyleFactory, hexToRgba, ThemeConst } from '@/theme';

export default createStyleFactory((screenWidth: number) => {
  const cardWidth = screenWidth - 40;
  const cardHeight = 0.55 * cardWidth;
  const cardDiagonal = Math.hypot(cardWidth, cardHeight);
  const diagonalAngle = (Math.atan(cardWidth / cardHeight) * 180) / Math.PI;
  const textStyle = { fontSize: 14, textAlign: 'left', color: color('membershipCard.text') } as const;
  return {
    frame: {
      marginVertical: 16,
      marginHorizontal: 20,
      borderRadius: 10,
      backgroundColor: '#000000',
      boxShadow: '1px 1px 10px rgba(0,0,0,0.3)',
    },
    card: { borderRadius: 10, overflow: 'hidden' },
    fullCard: { height: cardHeight },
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
      left: cardWidth - cardDiagonal,
      width: 2 * cardDiagonal,
      height: 2 * cardHeight,
      justifyContent: 'flex-end',
      transform: [{ rotate: `${diagonalAngle - 90}deg` }],
      pointerEvents: 'none',
    },
    reflection: {
      width: cardDiagonal,
      height: cardHeight,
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
    row: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 12 },
    text: textStyle,
    // Prevents a long customer name from squeezing the rank to one character per line.
    rank: { ...textStyle, flexShrink: 0, maxWidth: '50%', fontWeight: 'bold' },
    name: { ...textStyle, flexShrink: 1 },
    expiry: { ...textStyle, marginLeft: 'auto', textAlign: 'right' },
    greeting: { flexShrink: 1, pointerEvents: 'none' },
    greetingText: { ...textStyle, fontSize: 16, marginBottom: 6 },
    points: { flexShrink: 0, alignItems: 'center', gap: 4, pointerEvents: 'none' },
    pointsIcon: { color: color('membershipCard.text') },
    pointsText: { ...textStyle, fontSize: 16 },
  };
});
