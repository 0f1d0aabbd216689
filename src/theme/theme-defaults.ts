/*
 * Supplies the theme constants that apply until the server's theme sets its own. The font family
 * is picked once from `device.os` when the module loads, and the font entries build on it.
 * `ThemeConst` starts as a shallow copy of these values.
 */
import { device } from '@/platform/device';

// Browsers without Roboto use their system font.
const systemFont = { ios: 'System', android: 'Roboto', web: 'Roboto, System' }[device.os];

/**
 * Several entries share this one object, so a change made in place would show up in each of them.
 */
const normalFont = { fontFamily: systemFont, fontWeight: 'normal' } as const;
const boldFont = { fontFamily: systemFont, fontWeight: 'bold' } as const;

/**
 * `setThemeConst` replaces an entry as a whole. Setting `membershipCardLogo` to `{ width: 120 }`
 * drops the default height of 80, so either size can be missing.
 */
export const ThemeDefaults = {
  fontFamilyBadge: systemFont,
  fontFamilyButton: systemFont,
  fontFamilyTitle: systemFont,
  fontFamilySubtitle: systemFont,
  fontFamilyNormal: systemFont,
  fontFamilyInput: systemFont,
  fontFamilyInputM: systemFont,
  fontFamilyInputS: systemFont,
  fontFamilyBrandName: systemFont,
  fontFamilyProductTitle: systemFont,
  fontFamilyProductSubtitle: systemFont,
  fontBadge: normalFont,
  fontButton: normalFont,
  fontNormal: normalFont,
  fontInput: normalFont,
  fontInputM: normalFont,
  fontInputS: normalFont,
  fontTitle: boldFont,
  fontSubtitle: boldFont,
  fontBrandName: boldFont,
  fontProductTitle: boldFont,
  fontProductSubtitle: boldFont,
  codeScannerFinderWidth: 312,
  codeScannerFinderHeight: 250,
  codeScannerFinderBorderWidth: 5,
  navigatorHeightIos: 87,
  navigatorHeightAndroid: 50,
  newsFeedPadding: 10,
  newsFeedPaddingGap: 16,
  logo: '',
  loginBgImage: '',
  logoWidth: 300,
  logoHeight: 60,
  logoHeaderWidth: 150,
  logoHeaderHeight: 40,
  memberQrCodeLogo: {} as { uri?: string },
  membershipCardLogo: { width: 80, height: 80 } as { width?: number; height?: number },
  membershipCardReflectorOpacity: 0.03,
};
