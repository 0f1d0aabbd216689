import { createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  divider: { marginTop: 8, marginBottom: 20 },
}));
