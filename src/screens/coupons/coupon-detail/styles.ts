import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  price: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  priceText: { fontSize: 14, color: color('card.title') },
  points: { fontWeight: 'bold' },
}));
