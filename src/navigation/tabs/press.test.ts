import { refreshOrderMethodAction, updateUserAction } from '@/core/actions';
import { setGlobalNavigator } from '@/core/navigator';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { setupHeadlessNavigation } from '../headless-navigation';
import { globalNavigator } from '../screen-navigator';
import { getInitialTab, getVisibleTabs } from './items';
import { handleTabBarPress, pressTab } from './press';

const application = setupHeadlessNavigation();
setGlobalNavigator(globalNavigator);

const theme = (value: object) =>
  SystemSettingService.register({ systemSettings: [{ name: 'theme.mobile.config', value }] });

/** Order methods that are started by these ways to scan. */
const scannedBy = (...ways: string[]) =>
  ways.map((way) => ({ code: way, selectStoreApproach: { [way]: true } }));

const scanning = (scan: object, ...ways: string[]) =>
  theme({ availableOrderMethod: scannedBy(...ways), ui: { bottomTabBar: { items: { scan } } } });

beforeEach(() => {
  theme({});
  stateStore.dispatch({ type: 'CLEAR_STORE_STATE' });
  application.reset();
});

it.each([
  ['Account', 'Account AccountHome AccountHome', undefined],
  ['Cart', 'Cart CartHome', undefined],
  ['MainCoupons', 'LoginRegisterModal LoginRegisterChallenge', 'MainCoupons CouponsHome MyCoupons'],
  ['Orders', 'LoginRegisterModal LoginRegisterChallenge', 'Orders OrdersHome'],
  ['Discover', 'LoginRegisterModal LoginRegisterChallenge', 'DiscoverModal DiscoverHome'],
  ['TabBarMemberQrcodeModal', 'LoginRegisterModal LoginRegisterChallenge', 'MemberQrcodeModal'],
])('%s opens %s for a guest and %s for a customer', (key, forGuest, forCustomer = forGuest) => {
  pressTab(key);
  expect(application.getRouteNames()).toBe(forGuest);
  stateStore.dispatch(updateUserAction({ user: { id: 1 } }));
  application.reset();
  pressTab(key);
  expect(application.getRouteNames()).toBe(forCustomer);
});

it('asks for an order method before the shop', () => {
  theme({ availableOrderMethod: [{ code: 'ecom' }] });
  pressTab('Shop');
  expect(application.getRouteNames()).toBe('OrderMethodModal');
  stateStore.dispatch(refreshOrderMethodAction({ code: 'ecom' }));
  pressTab('Shop');
  expect(application.getRouteNames()).toBe('Shop ShopHome');
});

describe('the scan tab', () => {
  const scan = (scanConfig?: object) => {
    handleTabBarPress({ key: 'ScanTab', defaultHandler: () => {}, scanConfig });
    return [application.getRouteNames(), application.getParams() ?? {}];
  };
  const dialog = (rest: object = {}) => ['ModalDialog', { key: 'selectScanMethod', ...rest }];
  const signIn = ['LoginRegisterModal LoginRegisterChallenge', {}];

  it('opens the one way to scan, or asks which', () => {
    expect(scan()).toEqual(dialog());
    scanning({ enableQrCodeScan: true, scanNotRecognizedAction: 'assignOrder' });
    expect(scan()).toEqual(['CameraModal', { scanNotRecognizedAction: 'assignOrder' }]);
    scanning({}, 'nfc');
    expect(scan()).toEqual(signIn);
    stateStore.dispatch(updateUserAction({ user: { id: 1 } }));
    expect(scan()).toEqual(['NfcScan', {}]);
    scanning({ enableNfcScan: 'yes', scanNotRecognizedAction: 'x' }, 'nfc', 'qrCode');
    expect(scan()).toEqual(dialog({ scanNotRecognizedAction: 'x' }));
  });

  it('leaves the settings of the theme for those that a button brings', () => {
    scanning({ enableNfcScan: false, scanNotRecognizedAction: 'x' }, 'nfc', 'qrCode');
    expect(scan({})).toEqual(dialog());
    expect(scan({ enableQrCodeScan: false })).toEqual(signIn);
  });
});

it('shows the configured tabs, each once', () => {
  const ids = () => getVisibleTabs().map(({ id }) => id);
  const display = (value: unknown) => theme({ ui: { bottomTabBar: { items: { display: value } } } });
  display(['cart', 'home', 'cart', 'nowhere']);
  expect(ids()).toEqual(['cart', 'home']);
  display('cart');
  expect(ids()).toEqual(['home', 'news', 'shop', 'stores', 'cart', 'account']);
});

it.each([
  ['home', ['shop', 'home']],
  ['shop', ['shop', 'cart', 'account']],
  ['stores', ['scan', 'stores', 'cart']],
  ['home', ['scan']],
])('opens on the tab %s of %j', (id, display) => {
  theme({ ui: { bottomTabBar: { items: { display } } } });
  expect(getInitialTab().id).toBe(id);
});
