import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  text: { fontFamily: ThemeConst.fontFamilyNormal, color: color('text') },
  // Hides the text from view, but not from screen readers.
  spokenText: {
    position: 'absolute',
    width: 1,
    height: 1,
    overflow: 'hidden',
    opacity: 0,
    // Prevents this hidden text from being copied together with the visible text.
    userSelect: 'none',
  },
}));
