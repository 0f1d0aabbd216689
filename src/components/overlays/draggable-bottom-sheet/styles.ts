import { StyleSheet } from 'react-native';
import { device } from '@/platform/device';
import { color, createStyleFactory, ScreenHeight, ScreenWidth, ThemeConst } from '@/theme';

export default createStyleFactory(({ bottom = 0 }: { bottom?: number } = {}) => ({
  screen: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, overflow: 'hidden' },
  panel: { position: 'absolute', right: 0, bottom: 0, left: 0 },
  panelEdge: {
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    shadowColor: '#000000',
    shadowOffset: { width: 0, height: -2 },
    shadowRadius: 3,
    shadowOpacity: 0.05,
    ...(device.os === 'android' && {
      borderTopWidth: StyleSheet.hairlineWidth,
      borderLeftWidth: StyleSheet.hairlineWidth,
      borderRightWidth: StyleSheet.hairlineWidth,
      borderColor: color('bottomSheet.header.border'),
    }),
  },
  overlay: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    height: ScreenHeight() + 88,
    marginTop: -88,
    backgroundColor: '#000000',
  },
  handle: {
    width: 40,
    height: 3,
    borderRadius: 2,
    alignSelf: 'center',
    marginTop: -6,
    marginBottom: 3,
    backgroundColor: color('bottomSheet.moveHandle'),
  },
  header: {
    alignItems: 'center',
    padding: 10,
    backgroundColor: color('bottomSheet.header.background'),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: color('bottomSheet.header.border'),
  },
  title: { fontFamily: ThemeConst.fontFamilyTitle, fontSize: 16, color: color('bottomSheet.header.text') },
  content: { flex: 1, padding: 10, backgroundColor: color('bottomSheet.body.background'), elevation: 4 },
  keyboardArea: { flex: 1 },
  gradient: { position: 'absolute', left: 0, zIndex: 100, width: ScreenWidth(), height: 68 },
  gradientColors: { flex: 1 },
  footer: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 100,
    paddingHorizontal: 16,
    paddingTop: 20,
    paddingBottom: 20 + bottom,
    backgroundColor: color('card.background'),
  },
}));
