import { device } from '@/platform/device';
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  cells: { flexDirection: 'row' },
  cell: {
    flexDirection: 'row',
    width: 40,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: color('input.default.border'),
  },
  digit: { fontSize: 20, color: color('input.default.text') },
  emptyDigit: { color: color('input.default.placeholder') },
  caret: { position: 'absolute', width: 1, height: 20, backgroundColor: color('input.default.text') },
  input: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    // Use a transparent text colour instead of opacity 0, because iOS sends no touches to invisible views.
    // The colour "transparent" doesn't work: React Native ignores it, and Android renders the digits in black
    // (react-native#53343).
    color: '#ffffff00',
    // In browsers, move the text out of view, so that any click places the caret at its end. Use font size
    // 16, because Safari on iOS zooms in on inputs with smaller text.
    ...(device.os === 'web' && { fontSize: 16, textIndent: -999, outlineStyle: 'none' as never }),
  },
}));
