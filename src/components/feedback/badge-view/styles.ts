/*
 * Styles the badge as a pill: the radius is half the fixed height, which rounds the ends, while
 * the width grows with the text.
 */
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  pill: {
    height: 18,
    minWidth: 18,
    borderRadius: 9,
    paddingHorizontal: 7,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color('badge.background'),
  },
  text: {
    fontSize: 12,
    textAlign: 'center',
    fontFamily: ThemeConst.fontFamilyBadge,
    color: color('badge.text'),
    letterSpacing: -0.3,
  },
}));
