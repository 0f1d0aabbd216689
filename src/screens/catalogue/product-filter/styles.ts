import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('list.background') },
  failure: { marginTop: 160 },
  // The failure message under the rows that did load.
  below: { backgroundColor: 'transparent' },
  belowContent: { marginTop: 32 },
}));
