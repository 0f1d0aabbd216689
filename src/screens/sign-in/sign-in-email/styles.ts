import { styleFactory } from '@/theme';

export default styleFactory(() => ({
  divider: { marginTop: 8, marginBottom: 20 },
}));
