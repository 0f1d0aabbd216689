import { color, styleFactory } from '@/theme';

export default styleFactory(() => ({
  page: { flex: 1, backgroundColor: color('background') },
}));
