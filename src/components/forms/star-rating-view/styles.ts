import { color, styleFactory } from '@/theme';

export default styleFactory(() => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { marginRight: 5, fontSize: 14, color: color('text') },
}));
