import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  page: { flex: 1, backgroundColor: color('background') },
  list: { flex: 1 },
  hidden: { opacity: 0 },
}));
