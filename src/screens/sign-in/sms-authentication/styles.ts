import { styleFactory } from '@/theme';

export default styleFactory(() => ({
  code: { alignSelf: 'center', gap: 10, marginBottom: 28 },
  cell: { width: 36 },
}));
