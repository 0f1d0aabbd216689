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
    // Otherwise, copying a price would also copy this hidden text.
    userSelect: 'none',
  },
}));
