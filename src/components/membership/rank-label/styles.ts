import { createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  container: { position: 'relative', minHeight: 16, marginLeft: 5 },
  label: { position: 'absolute', borderRadius: 5, paddingVertical: 3, paddingHorizontal: 7 },
  title: { fontFamily: ThemeConst.fontFamilyTitle, fontSize: 12, lineHeight: 14 },
}));
