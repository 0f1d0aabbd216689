import { color, styleFactory } from '@/theme';

export default styleFactory(() => ({
  list: { backgroundColor: color('list.background') },
  content: { flexGrow: 1 },
}));
