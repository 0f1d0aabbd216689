import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('background') },
  // Leave room for the large tab bar button, which would otherwise cover the end of the page.
  content: { flexGrow: 1, paddingBottom: 40 },
}));
