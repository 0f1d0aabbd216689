import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => {
  // Disabled inputs use this style too, so that their text keeps its normal colour.
  const text = { color: color('input.default.text') };
  return {
    label: { marginBottom: 8 },
    row: { flexDirection: 'row' },
    callingCode: { minWidth: 78, maxWidth: 100, marginRight: 10 },
    callingCodeText: { ...text, minWidth: 76, paddingRight: 12 },
    number: { flex: 1 },
    disabledBox: { borderColor: color('input.default.border') },
    text,
  };
});
