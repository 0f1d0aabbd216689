import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => {
  // The disabled boxes keep the normal colours.
  const text = { color: color('input.default.text') };
  return {
    label: { marginBottom: 8 },
    boxes: { flexDirection: 'row' },
    code: { minWidth: 78, maxWidth: 100, marginRight: 10 },
    codeText: { ...text, minWidth: 76, paddingRight: 12 },
    number: { flex: 1 },
    box: { borderColor: color('input.default.border') },
    text,
  };
});
