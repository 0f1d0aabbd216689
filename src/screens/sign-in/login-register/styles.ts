import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => {
  const textColor = color('loginRegister.text');
  const absoluteFillStyle = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;
  return {
    screen: { flex: 1, backgroundColor: color('loginRegister.background') },
    background: absoluteFillStyle,
    flexFill: { flex: 1 },
    topbar: { flexDirection: 'row', paddingHorizontal: 8 },
    topButton: {
      minWidth: 44,
      height: 44,
      paddingHorizontal: 12,
      alignItems: 'center',
      justifyContent: 'center',
    },
    topButtonText: { fontSize: 14, fontWeight: 'bold', textTransform: 'uppercase', color: textColor },
    logo: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    buttons: { gap: 12, paddingHorizontal: 22 },
    bottomSpacer: { height: '7%' },
    loginButton: {
      backgroundColor: color('loginRegister.loginButton.background'),
      borderColor: color('loginRegister.loginButton.border'),
    },
    loginButtonText: { color: color('loginRegister.loginButton.text') },
    divider: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 8 },
    line: { flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: textColor },
    text: { fontSize: 14, color: textColor },
    signUp: { fontSize: 16, color: textColor },
    sheetHeader: { height: 28, borderBottomWidth: 0 },
    sheetCloseArea: absoluteFillStyle,
    sheetContent: { gap: 16, paddingHorizontal: 12 },
    sheetTitle: { fontFamily: ThemeConst.fontFamilyTitle, fontSize: 22, fontWeight: 'bold' },
    sheetMessage: { fontSize: 14, lineHeight: 20 },
  };
});
