import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('background') },
  // The last line stays clear of the tab bar's big button.
  content: { flexGrow: 1, paddingBottom: 40 },
}));
