import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('background') },
  sheetHeader: { backgroundColor: color('bottomSheet.header.background') },
  sheetContent: { paddingHorizontal: 0, paddingTop: 0 },
  fields: { backgroundColor: color('background') },
  field: { marginBottom: 9 },
  firstOfSection: { paddingTop: 20 },
  failure: { flex: 0, flexBasis: 'auto' },
  failureContent: { marginTop: 20 },
  footer: { gap: 20, padding: 20, paddingTop: 11 },
  error: { fontSize: 14, textAlign: 'center', color: color('input.error.text') },
}));
