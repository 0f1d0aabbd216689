import { StyleSheet } from 'react-native';
import { device } from '@/platform/device';
import { color, createStyleFactory, hexToHsl, hsla, ThemeConst } from '@/theme';

// Remove the alpha channel from colours such as "#rrggbbaa".
const getBackgroundHsl = () => hexToHsl((color('app.header.background') ?? '').slice(0, 7));

export const needsLightStatusBar = () => getBackgroundHsl().l < (device.os === 'ios' ? 50 : 60);

/** Returns the status bar's colour: the header's background colour or, on Android, a darker shade of it. */
function getStatusBarColour() {
  const { h, s, l } = getBackgroundHsl();
  return device.os === 'android' ? hsla(h, s, Math.max(l - 10, 0)) : color('app.header.background');
}

/** The space on each side of the title, which leaves room for the buttons. */
export const TITLE_MARGIN = 60;

interface HeaderStyleOptions {
  top?: number;
  transparent?: boolean;
}

export default createStyleFactory(({ top = 0, transparent = false }: HeaderStyleOptions = {}) => ({
  box: { backgroundColor: transparent ? 'transparent' : color('app.header.background') },
  statusBar: { height: top, backgroundColor: transparent ? 'transparent' : getStatusBarColour() },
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
  logoImage: {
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
