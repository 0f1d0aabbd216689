/*
 * Builds the styles for the development page, its toolbar, sections and samples. Colours are
 * looked up inside the factory callback, so they are resolved whenever that callback runs.
 */
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  page: { flex: 1, backgroundColor: color('background') },
  toolbar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    padding: 16,
    borderBottomWidth: 1,
    borderBottomColor: color('line'),
  },
  section: { padding: 16, gap: 20, borderBottomWidth: 1, borderBottomColor: color('line') },
  title: { fontFamily: ThemeConst.fontFamilyTitle, fontSize: 20, fontWeight: 'bold', color: color('text') },
  sample: { gap: 8 },
  sampleName: { fontSize: 12, color: color('textInfo') },
}));
