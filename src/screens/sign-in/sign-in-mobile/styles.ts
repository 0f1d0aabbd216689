import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, overflow: 'hidden' },
  note: { marginTop: 16, marginBottom: -12, fontSize: 14, textAlign: 'center', color: color('textInfo') },
}));
