import { color, createStyleFactory, ThemeConst } from '@/theme';
import { getContrastColor } from '@/theme/color-functions';

interface StyleOptions {
  error?: boolean;
  disabled?: boolean;
}

export default createStyleFactory(({ error = false, disabled = false }: StyleOptions = {}) => ({
  // On web, the browser's date input is positioned relative to this view and covers it.
  field: { position: 'relative', flexGrow: 1, flexShrink: 1, justifyContent: 'center' },
  button: { flexGrow: 1, justifyContent: 'center' },
  text: { padding: 10 },
  backdrop: { flex: 1, backgroundColor: 'rgba(0,0,0,0.5)' },
  panel: { alignItems: 'center', backgroundColor: '#ffffff' },
  closeButton: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // In a dark theme, use black instead of the theme's light text colour. The panel is always white to match
  // the system's date picker.
  closeIcon: { color: color(getContrastColor(color('background')) === 'white' ? 'black' : 'text') },
  dateOfBirthField: {
    height: 38,
    justifyContent: 'center',
    paddingLeft: 12,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: color(error ? 'input.error.border' : 'input.default.border'),
    opacity: disabled ? 0.3 : 1,
  },
  dateOfBirthText: {
    fontFamily: ThemeConst.fontFamilyInputS,
    fontSize: 14,
    letterSpacing: -0.5,
    lineHeight: 14,
    padding: 0,
    color: color('input.default.text'),
    ...ThemeConst.FONT_OFFSET_FIX,
  },
  dateOfBirthIconBox: { position: 'absolute', right: 12, top: 12 },
  dateOfBirthIcon: { color: color('input.default.icon') },
}));
