import { styleFactory } from '@/theme';

export default styleFactory(() => ({
  parts: { flexDirection: 'row', gap: 10 },
  part: { flex: 1, minWidth: 50 },
  text: { paddingRight: 10 },
}));
