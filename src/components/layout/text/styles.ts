import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  text: { fontFamily: ThemeConst.fontFamilyNormal, color: color('text') },
  // Not selectable, or a copied price would contain it.
  said: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0, userSelect: 'none' },
}));
