import { createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  transparentOverlay: { backgroundColor: 'transparent' },
  // The screen below is not dimmed, so only the shadow separates the sheet from it.
  sheet: { boxShadow: '0 -2px 24px rgba(0,0,0,0.25)' },
  body: { paddingTop: 8, paddingHorizontal: 40, paddingBottom: 24 },
  title: {
    marginTop: 16,
    marginBottom: 10,
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 20,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  fields: { gap: 20, paddingVertical: 10 },
  divider: { flexGrow: 0, marginTop: 20, marginBottom: 20 },
  directButtons: { gap: 10, paddingTop: 10 },
}));
