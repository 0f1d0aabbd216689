import { color, createStyleFactory, ThemeConst } from '@/theme';
import { getContrastColor } from '@/theme/color-functions';

interface Look {
  error?: boolean;
  disabled?: boolean;
}

export default createStyleFactory(({ error = false, disabled = false }: Look = {}) => ({
  // The browser's date field covers it.
  field: { position: 'relative', flexGrow: 1, flexShrink: 1, justifyContent: 'center' },
  button: { flexGrow: 1, justifyContent: 'center' },
  text: { padding: 10 },
  dim: { flex: 1, backgroundColor: 'rgba(0,0,0,0.5)' },
  panel: { alignItems: 'center', backgroundColor: '#ffffff' },
  close: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // The panel stays white for the system's spinner, so a dark theme's light text colour would vanish on it.
  closeIcon: { color: color(getContrastColor(color('background')) === 'white' ? 'black' : 'text') },
  birthBox: {
    height: 38,
    justifyContent: 'center',
    paddingLeft: 12,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: color(error ? 'input.error.border' : 'input.default.border'),
    opacity: disabled ? 0.3 : 1,
  },
  birthText: {
    fontFamily: ThemeConst.fontFamilyInputS,
    fontSize: 14,
    letterSpacing: -0.5,
    lineHeight: 14,
    padding: 0,
    color: color('input.default.text'),
    ...ThemeConst.FONT_OFFSET_FIX,
  },
  birthIcon: { position: 'absolute', right: 12, top: 12 },
  birthIconColor: { color: color('input.default.icon') },
}));
