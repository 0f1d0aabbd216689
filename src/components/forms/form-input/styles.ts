import type { TextStyle } from 'react-native';
import { device } from '@/platform/device';
import { color, createStyleFactory, ScreenWidth, ThemeConst } from '@/theme';

export type InputState = 'default' | 'error' | 'disable';

export default createStyleFactory((state: InputState = 'default') => {
  const paddingScale = Math.min(Math.max(ScreenWidth() / 375, 1), 1.2);
  const messageStyle: TextStyle = {
    fontFamily: ThemeConst.fontFamilyInputS,
    fontSize: 12,
    marginTop: 5,
    marginBottom: 10,
  };
  const textStyle: TextStyle = {
    height: 44,
    flexGrow: 1,
    flexShrink: 1,
    fontFamily: ThemeConst.fontFamilyInputS,
    fontSize: 16,
    color: color(`input.${state}.text`),
    paddingHorizontal: 12 * paddingScale,
    paddingVertical: 0,
  };
  return {
    box: {
      flexDirection: 'row',
      height: 44,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: color(`input.${state}.border`),
    },
    // Reserve space for the icon inside the input, so that a tap on the icon also focuses the input.
    textInput: { ...textStyle, minWidth: 0, paddingRight: 38 },
    selectorText: { ...textStyle, height: undefined, alignSelf: 'center', paddingRight: 38 },
    placeholder: { color: color('input.default.placeholder') },
    // In browsers that support `field-sizing`, the input grows with its text. In other browsers, the text
    // scrolls.
    multiline: {
      height: 'auto',
      alignSelf: 'stretch',
      textAlignVertical: 'top',
      ...(device.os === 'web' && { fieldSizing: 'content' }),
    } as TextStyle,
    // In browsers, draw the focus ring around the whole box instead of the input inside it.
    focused: {
      borderColor: color(`input.${state}.text`),
      outlineWidth: 1,
      outlineStyle: 'solid',
      outlineColor: color(`input.${state}.text`),
    },
    noOutline: device.os === 'web' ? ({ outlineStyle: 'none' } as object) : {},
    labelBox: { flexDirection: 'row', alignItems: 'baseline' },
    label: { fontSize: 14, marginBottom: 7, color: color('input.label.text') },
    asterisk: { marginLeft: 2, color: color('input.asterisk') },
    hint: { ...messageStyle, color: color('input.default.hints') },
    error: { ...messageStyle, color: color('input.error.text') },
    icon: {
      position: 'absolute',
      top: 0,
      bottom: 0,
      right: 7,
      width: 28,
      alignItems: 'center',
      justifyContent: 'center',
    },
    // Fill the box, so that a press anywhere in it focuses the input.
    pinCode: { flexGrow: 1, paddingLeft: 10, alignItems: 'center' },
    pinCodeCell: { width: 25, height: 38, borderBottomWidth: 0 },
    pinCodeText: {
      fontSize: 16,
      color: color('input.default.text'),
    },
  };
});
