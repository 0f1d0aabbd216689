import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('list.background') },
  failure: { marginTop: 160 },
  // The error message below the rows, shown if some of them failed to load.
  footerFailure: { backgroundColor: 'transparent' },
  footerFailureContent: { marginTop: 32 },
}));
