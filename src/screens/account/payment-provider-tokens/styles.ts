/*
 * `flexGrow: 1` lets short content, such as the empty state, fill the scroll view.
 */
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  list: { backgroundColor: color('list.background') },
  content: { flexGrow: 1 },
}));
