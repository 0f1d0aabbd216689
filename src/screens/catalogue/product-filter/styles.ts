import { color, styleFactory } from '@/theme';

export default styleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('list.background') },
  failure: { marginTop: 160 },
  /** Below the rows that could be loaded. */
  below: { backgroundColor: 'transparent' },
  belowContent: { marginTop: 32 },
}));
