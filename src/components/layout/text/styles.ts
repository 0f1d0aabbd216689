import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  text: { fontFamily: ThemeConst.fontFamilyNormal, color: color('text') },
  // Disable text selection. Otherwise, copying a price would include this hidden text.
  spokenText: {
    position: 'absolute',
    width: 1,
    height: 1,
    overflow: 'hidden',
    opacity: 0,
    userSelect: 'none',
  },
}));
