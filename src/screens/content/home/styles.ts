import { color, styleFactory } from '@/theme';

export default styleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('background') },
  content: { paddingBottom: 24 },
  // Keeps its height while the departments are still to come.
  strip: { flexGrow: 0, height: 132 },
  departments: { gap: 16, padding: 16 },
  department: { width: 76, alignItems: 'center', gap: 8 },
  picture: { width: 72, borderRadius: 36, overflow: 'hidden' },
  name: {
    fontSize: 12,
    textAlign: 'center',
    color: color('text'),
  },
  products: { flexDirection: 'row', flexWrap: 'wrap' },
  failure: { marginTop: 64 },
}));
