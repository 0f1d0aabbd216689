import { device } from '@/platform/device';

// A browser without Roboto falls back to its system font.
const family = { ios: 'System', android: 'Roboto', web: 'Roboto, System' }[device.os];

const normal = { fontFamily: family, fontWeight: 'normal' } as const;
const bold = { fontFamily: family, fontWeight: 'bold' } as const;

export const ThemeDefaults = {
  fontFamilyBadge: family,
  fontFamilyButton: family,
  fontFamilyTitle: family,
  fontFamilySubtitle: family,
  fontFamilyNormal: family,
  fontFamilyInput: family,
  fontFamilyInputM: family,
  fontFamilyInputS: family,
  fontFamilyBrandName: family,
  fontFamilyProductTitle: family,
  fontFamilyProductSubtitle: family,
  fontBadge: normal,
  fontButton: normal,
  fontNormal: normal,
  fontInput: normal,
  fontInputM: normal,
  fontInputS: normal,
  fontTitle: bold,
  fontSubtitle: bold,
  fontBrandName: bold,
  fontProductTitle: bold,
  fontProductSubtitle: bold,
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
