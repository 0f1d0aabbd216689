import { styleFactory } from '@/theme';

export default styleFactory(() => ({
  part: { paddingHorizontal: 16, marginBottom: 24 },
  more: { marginTop: 12 },
}));
