import { color, styleFactory, ThemeConst } from '@/theme';

export default styleFactory(() => ({
  screen: { flexGrow: 1, padding: 24, backgroundColor: color('background') },
  container: { flexGrow: 1, flexDirection: 'column', alignItems: 'center', justifyContent: 'center' },
  p: { marginBottom: 10, fontSize: 14, fontWeight: '400' },
  h1: {
    marginBottom: 10,
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 18,
    lineHeight: 22,
    color: color('text'),
  },
}));
