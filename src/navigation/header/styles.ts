import { StyleSheet } from 'react-native';
import { device } from '@/platform/device';
import { color, createStyleFactory, hexToHsl, hsla, ThemeConst } from '@/theme';

// Colours may end in two digits for their opacity.
const background = () => hexToHsl((color('app.header.background') ?? '').slice(0, 7));

export const needsLightStatusBar = () => background().l < (device.os === 'ios' ? 50 : 60);

/** Android renders its status bar ten points darker than the header. */
function statusBarColour() {
  const { h, s, l } = background();
  return device.os === 'android' ? hsla(h, s, Math.max(l - 10, 0)) : color('app.header.background');
}

/** On each side, for the buttons. */
export const TITLE_MARGIN = 60;

interface Options {
  top?: number;
  transparent?: boolean;
}

export default createStyleFactory(({ top = 0, transparent = false }: Options = {}) => ({
  box: { backgroundColor: transparent ? 'transparent' : color('app.header.background') },
  statusBar: { height: top, backgroundColor: transparent ? 'transparent' : statusBarColour() },
  row: {
    height: device.os === 'ios' ? 44 : 55,
    borderBottomWidth: transparent ? 0 : StyleSheet.hairlineWidth,
    borderBottomColor: color('app.header.border'),
  },
  slot: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  left: { left: 0, alignItems: 'flex-start' },
  middle: { left: TITLE_MARGIN, right: TITLE_MARGIN, alignItems: 'center' },
  right: { right: 0, alignItems: 'flex-end' },
  title: {
    lineHeight: 18,
    fontWeight: 'bold',
    textAlign: 'center',
    color: transparent ? 'white' : color('app.header.text'),
  },
  logo: { height: 44, alignItems: 'center', justifyContent: 'center' },
  logoPicture: {
    width: ThemeConst.logoHeaderWidth,
    height: ThemeConst.logoHeaderHeight,
    color: color('app.header.logo'),
  },
  avatar: { paddingHorizontal: 16 },
  openPage: { marginRight: 10 },
  openPageText: { color: color('app.header.text') },
  icon: { color: color('app.header.icon') },
  search: { paddingHorizontal: 18 },
}));
