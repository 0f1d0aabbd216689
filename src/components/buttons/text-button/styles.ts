import { styleFactory } from '@/theme';

export default styleFactory(() => ({
  container: { paddingVertical: 2, alignItems: 'flex-start', opacity: 1 },
  pressed: { opacity: 0.5 },
}));
