import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('list.background') },
  failure: { marginTop: 160 },
  // The error message below the rows, which appears if some of them could not be loaded.
  footerFailure: { backgroundColor: 'transparent' },
  footerFailureContent: { marginTop: 32 },
}));
