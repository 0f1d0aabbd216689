import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('background') },
  grid: { paddingTop: 16 },
  card: { gap: 4 },
  image: { marginBottom: 4, borderRadius: 12, overflow: 'hidden' },
  favouriteButton: { position: 'absolute', top: -5, right: -5 },
  title: {
    fontFamily: ThemeConst.fontFamilyProductTitle,
    fontSize: 15,
    lineHeight: 20,
    fontWeight: 'bold',
    color: color('card.title'),
  },
  variants: { fontSize: 13, lineHeight: 18, color: color('card.subtitle') },
}));
