import { color, styleFactory } from '@/theme';

export default styleFactory(() => ({
  clock: { marginTop: 20, fontSize: 24, color: color('clock'), fontVariant: ['tabular-nums'] },
}));
