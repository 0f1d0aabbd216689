import { color, styleFactory } from '@/theme';

export default styleFactory(() => ({
  button: { minHeight: 44, alignSelf: 'center', justifyContent: 'center', paddingHorizontal: 8 },
  text: { fontSize: 14, textAlign: 'center', textDecorationLine: 'underline' },
  disabled: { color: color('input.disable.text') },
}));
