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
  empty: { color: color('input.default.placeholder') },
  caret: { position: 'absolute', width: 1, height: 20, backgroundColor: color('input.default.text') },
  input: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    // Transparent text instead of opacity 0, because iOS sends no touches to an invisible view.
    // React Native takes the colour 'transparent' for none, and Android then draws the digits in black (react-native 53343).
    color: '#ffffff00',
    // In a browser the text is moved out of sight, so that any click puts the caret at its end. A font below 16 makes
    // an iPhone's browser enlarge the page.
    ...(device.os === 'web' && { fontSize: 16, textIndent: -999, outlineStyle: 'none' as never }),
  },
}));
