import { navigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { go } from '../navigate';
import { getRoutes } from '../table';

export interface ScanConfig {
  enableNfcScan?: boolean;
  enableQrCodeScan?: boolean;
  scanNotRecognizedAction?: string;
}

export interface TabPress {
  /** The route of the pressed item. */
  key: string;
  /** What the press does when no guard intervenes. */
  defaultHandler: () => void;
  /** Takes the place of all scan settings of the theme. */
  scanConfig?: ScanConfig | null;
}

function scanSettings(): ScanConfig {
  const setting = (name: string) => SystemSettingService.getThemeConfig(`ui.bottomTabBar.items.scan.${name}`);
  return {
    enableNfcScan: setting('enableNfcScan'),
    enableQrCodeScan: setting('enableQrCodeScan'),
    scanNotRecognizedAction: setting('scanNotRecognizedAction') ?? undefined,
  };
}

/** The scan methods that the order methods use, adjusted by the settings. */
function scanMethods({ enableNfcScan, enableQrCodeScan }: ScanConfig) {
  const asked = OrderMethodService.getAvailableOrderMethod().flatMap(({ selectStoreApproach }) =>
    Object.keys(selectStoreApproach).filter(
      (name) => /nfc|qrCode/.test(name) && selectStoreApproach[name] === true,
    ),
  );
  const methods = new Set(asked);
  const settle = (name: string, isEnabled: unknown) => {
    if (isEnabled === true) methods.add(name);
    if (isEnabled === false) methods.delete(name);
  };
  settle('nfc', enableNfcScan);
  settle('qrCode', enableQrCodeScan);
  return [...methods];
}

function pressScan(scanConfig: ScanConfig, isSignedIn: boolean) {
  const { scanNotRecognizedAction } = scanConfig;
  const [method, ...others] = scanMethods(scanConfig);
  if (others.length || (method !== 'nfc' && method !== 'qrCode')) {
    navigator.navigate('ModalDialog', { key: 'selectScanMethod', scanNotRecognizedAction });
  } else if (method === 'qrCode') navigator.navigate('CameraModal', { scanNotRecognizedAction });
  else navigator.navigate(isSignedIn ? 'NfcScan' : 'LoginRegisterModal');
}

/** Decides what a press on a tab, or on a header button that stands for one, does. */
export function handleTabBarPress({ key, defaultHandler, scanConfig }: TabPress) {
  const isSignedIn = stateStore.getState().userProfile.user.isLoggedIn;
  const signInOr = (act: () => void) => (isSignedIn ? act() : navigator.navigate('LoginRegisterModal'));
  switch (key) {
    case 'ScanTab':
      return pressScan(scanConfig ?? scanSettings(), isSignedIn);
    case 'Discover':
      return signInOr(() => navigator.navigate('DiscoverModal'));
    case 'TabBarMemberQrcodeModal':
      return signInOr(() => navigator.navigate('MemberQrcodeModal'));
    case 'MainCoupons':
    case 'Orders':
      return signInOr(defaultHandler);
    case 'Shop':
      return OrderMethodService.isValid() ? defaultHandler() : navigator.navigate('OrderMethodModal');
    default:
      return defaultHandler();
  }
}

/** Tabs without a screen open a modal instead. */
export const isTabWithoutScreen = (name: string) => {
  const tabs = getRoutes('MainStack');
  return Object.hasOwn(tabs, name) && !tabs[name]!.holds;
};

export const toTab = (name: string) => go([{ name: 'MainApp' }, { name: 'App' }, { name: 'Main' }, { name }]);

export function pressTab(key: string) {
  handleTabBarPress({ key, defaultHandler: () => toTab(key) });
  return true;
}
