import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => {
  // Also use this colour for disabled inputs, so that their text isn't dimmed.
  const textStyle = { color: color('input.default.text') };
  return {
    label: { marginBottom: 8 },
    row: { flexDirection: 'row' },
    callingCode: { minWidth: 78, maxWidth: 100, marginRight: 10 },
    callingCodeText: { ...textStyle, minWidth: 76, paddingRight: 12 },
    number: { flex: 1 },
    disabledBox: { borderColor: color('input.default.border') },
    text: textStyle,
  };
});
