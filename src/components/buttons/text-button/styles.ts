import { createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  container: { paddingVertical: 2, alignItems: 'flex-start', opacity: 1 },
  pressed: { opacity: 0.5 },
}));
