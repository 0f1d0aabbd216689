import { device } from '@/platform/device';
import { color, styleFactory } from '@/theme';

export default styleFactory(() => ({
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
  empty: { color: color('input.default.placeholder') },
  caret: { position: 'absolute', width: 1, height: 20, backgroundColor: color('input.default.text') },
  input: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    // Transparent and not faded out: an iPhone gives no presses to what it does not render.
    color: 'transparent',
    // In a browser the text lies outside, so that a press anywhere leads to its end; the cells show the focus.
    ...(device.os === 'web' && { textIndent: -999, outlineStyle: 'none' as never }),
  },
}));
