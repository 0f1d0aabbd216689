import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('background') },
  // Keep the end of the page clear of the large button in the tab bar.
  content: { flexGrow: 1, paddingBottom: 40 },
}));
