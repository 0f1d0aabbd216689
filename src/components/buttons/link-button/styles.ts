import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  button: { minHeight: 44, alignSelf: 'center', justifyContent: 'center', paddingHorizontal: 8 },
  text: { fontSize: 14, textAlign: 'center', textDecorationLine: 'underline' },
  disabled: { color: color('input.disable.text') },
}));
