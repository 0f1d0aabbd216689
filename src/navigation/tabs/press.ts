import { navigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { go } from '../navigate';
import { getRoutes } from '../route-table';

export interface ScanConfig {
  enableNfcScan?: boolean;
  enableQrCodeScan?: boolean;
  scanNotRecognizedAction?: string;
}

export interface TabPress {
  /** The route name of the pressed tab. */
  key: string;
  /**
   * Opens the tab. Not called if the customer has to sign in or select an order method first, or if the tab
   * opens a modal.
   */
  defaultHandler: () => void;
  /** Overrides all of the theme's scan settings. */
  scanConfig?: ScanConfig | null;
}

function getScanConfig(): ScanConfig {
  const getScanSetting = (name: string) =>
    SystemSettingService.getThemeConfig(`ui.bottomTabBar.items.scan.${name}`);
  return {
    enableNfcScan: getScanSetting('enableNfcScan'),
    enableQrCodeScan: getScanSetting('enableQrCodeScan'),
    scanNotRecognizedAction: getScanSetting('scanNotRecognizedAction') ?? undefined,
  };
}

/** Returns the scan methods of the available order methods. The scan settings can add or remove methods. */
function getScanMethods({ enableNfcScan, enableQrCodeScan }: ScanConfig) {
  const supportedMethods = OrderMethodService.getAvailableOrderMethod().flatMap(({ selectStoreApproach }) =>
    Object.keys(selectStoreApproach).filter(
      (name) => /nfc|qrCode/.test(name) && selectStoreApproach[name] === true,
    ),
  );
  const methods = new Set(supportedMethods);
  const applySetting = (name: string, isEnabled: unknown) => {
    if (isEnabled === true) methods.add(name);
    if (isEnabled === false) methods.delete(name);
  };
  applySetting('nfc', enableNfcScan);
  applySetting('qrCode', enableQrCodeScan);
  return [...methods];
}

function openScanner(scanConfig: ScanConfig, isSignedIn: boolean) {
  const { scanNotRecognizedAction } = scanConfig;
  const [method, ...otherMethods] = getScanMethods(scanConfig);
  if (otherMethods.length || (method !== 'nfc' && method !== 'qrCode')) {
    navigator.navigate('ModalDialog', { key: 'selectScanMethod', scanNotRecognizedAction });
  } else if (method === 'qrCode') navigator.navigate('CameraModal', { scanNotRecognizedAction });
  else navigator.navigate(isSignedIn ? 'NfcScan' : 'LoginRegisterModal');
}

/** Handles a press on a tab, or on a header button that opens a tab. */
export function handleTabBarPress({ key, defaultHandler, scanConfig }: TabPress) {
  const isSignedIn = stateStore.getState().userProfile.user.isLoggedIn;
  const requireSignIn = (action: () => void) =>
    isSignedIn ? action() : navigator.navigate('LoginRegisterModal');
  switch (key) {
    case 'ScanTab':
      return openScanner(scanConfig ?? getScanConfig(), isSignedIn);
    case 'Discover':
      return requireSignIn(() => navigator.navigate('DiscoverModal'));
    case 'TabBarMemberQrcodeModal':
      return requireSignIn(() => navigator.navigate('MemberQrcodeModal'));
    case 'MainCoupons':
    case 'Orders':
      return requireSignIn(defaultHandler);
    case 'Shop':
      return OrderMethodService.isValid() ? defaultHandler() : navigator.navigate('OrderMethodModal');
    default:
      return defaultHandler();
  }
}

/** Returns whether the tab opens a modal instead of its own screen. */
export const isTabWithoutScreen = (name: string) => {
  const tabs = getRoutes('MainStack');
  return Object.hasOwn(tabs, name) && !tabs[name]!.holds;
};

export const navigateToTab = (name: string) =>
  go([{ name: 'MainApp' }, { name: 'App' }, { name: 'Main' }, { name }]);

export function pressTab(key: string) {
  handleTabBarPress({ key, defaultHandler: () => navigateToTab(key) });
  return true;
}
