import { styleFactory } from '@/theme';

export default styleFactory(() => ({
  codeButton: { paddingTop: 16, paddingHorizontal: 16 },
}));
