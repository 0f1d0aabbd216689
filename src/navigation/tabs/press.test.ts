/*
 * Runs real presses through `pressTab` and `handleTabBarPress` and compares the resulting route
 * names with those expected for guests and members. Theme settings decide which tabs and scan
 * methods exist, while the store decides whether the customer is signed in and has an order
 * method. Both are shared between cases, as is the navigation, so a case sets them before it
 * presses a tab.
 */
import { refreshOrderMethodAction, updateUserAction } from '@/core/actions';
import { setGlobalNavigator } from '@/core/navigator';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { setupHeadlessNavigation } from '../headless-navigation';
import { globalNavigator } from '../screen-navigator';
import { getInitialTab, getVisibleTabs } from './items';
import { handleTabBarPress, pressTab } from './press';

const navigation = setupHeadlessNavigation();
setGlobalNavigator(globalNavigator);

const setThemeConfig = (value: object) =>
  SystemSettingService.register({ systemSettings: [{ name: 'theme.mobile.config', value }] });

/** Creates one order method per scan method. */
const createOrderMethods = (...scanMethods: string[]) =>
  scanMethods.map((scanMethod) => ({ code: scanMethod, selectStoreApproach: { [scanMethod]: true } }));

const setScanConfig = (scan: object, ...scanMethods: string[]) =>
  setThemeConfig({
    availableOrderMethod: createOrderMethods(...scanMethods),
    ui: { bottomTabBar: { items: { scan } } },
  });

// Without this reset, a signed-in user, a chosen order method or an open modal from one case would
// change the next.
beforeEach(() => {
  setThemeConfig({});
  stateStore.dispatch({ type: 'CLEAR_STORE_STATE' });
  navigation.reset();
});

// A row with `undefined` as its third value expects the same routes for members as for guests,
// because `undefined` triggers the parameter's default.
it.each([
  ['Account', 'Account AccountHome AccountHome', undefined],
  ['Cart', 'Cart CartHome', undefined],
  ['MainCoupons', 'LoginRegisterModal LoginRegisterChallenge', 'MainCoupons CouponsHome MyCoupons'],
  ['Orders', 'LoginRegisterModal LoginRegisterChallenge', 'Orders OrdersHome'],
  ['Discover', 'LoginRegisterModal LoginRegisterChallenge', 'DiscoverModal DiscoverHome'],
  ['TabBarMemberQrcodeModal', 'LoginRegisterModal LoginRegisterChallenge', 'MemberQrcodeModal'],
])(
  'opens the tab %s for members, and asks guests to sign in if the tab requires it',
  (key, guestRoutes, memberRoutes = guestRoutes) => {
    pressTab(key);
    expect(navigation.getRouteNames()).toBe(guestRoutes);
    stateStore.dispatch(updateUserAction({ user: { id: 1 } }));
    // Closes what the guest's press opened, so that the second check starts from the same place as
    // the first.
    navigation.reset();
    pressTab(key);
    expect(navigation.getRouteNames()).toBe(memberRoutes);
  },
);

it('asks for an order method before it opens the shop', () => {
  setThemeConfig({ availableOrderMethod: [{ code: 'ecom' }] });
  pressTab('Shop');
  expect(navigation.getRouteNames()).toBe('OrderMethodModal');
  stateStore.dispatch(refreshOrderMethodAction({ code: 'ecom' }));
  pressTab('Shop');
  expect(navigation.getRouteNames()).toBe('Shop ShopHome');
});

describe('the scan tab', () => {
  // Leaves out the navigation reset, so successive presses in a test start from the screen that
  // the previous one opened. The handler can be empty because the scan branch doesn't call it.
  const pressScanTab = (scanConfig?: object) => {
    handleTabBarPress({ key: 'ScanTab', defaultHandler: () => {}, scanConfig });
    return [navigation.getRouteNames(), navigation.getParams() ?? {}];
  };
  // `toEqual` ignores properties that are `undefined`, so this also matches a dialog opened with
  // an undefined `scanNotRecognizedAction`.
  const getScanDialog = (params: object = {}) => ['ModalDialog', { key: 'selectScanMethod', ...params }];
  const signInScreen = ['LoginRegisterModal LoginRegisterChallenge', {}];

  it('opens the scanner directly if there is only one scan method', () => {
    // With no order methods and no scan settings, the set of methods is empty, which leads to the
    // dialog just as two methods do.
    expect(pressScanTab()).toEqual(getScanDialog());
    setScanConfig({ enableQrCodeScan: true, scanNotRecognizedAction: 'assignOrder' });
    expect(pressScanTab()).toEqual(['CameraModal', { scanNotRecognizedAction: 'assignOrder' }]);
    // NFC is now the only method. Unlike the camera, it requires sign-in, so a guest gets the
    // sign-in modal.
    setScanConfig({}, 'nfc');
    expect(pressScanTab()).toEqual(signInScreen);
    stateStore.dispatch(updateUserAction({ user: { id: 1 } }));
    expect(pressScanTab()).toEqual(['NfcScan', {}]);
    // The string 'yes' is neither `true` nor `false`, so it doesn't change the set. Both methods
    // remain, and the dialog opens.
    setScanConfig({ enableNfcScan: 'yes', scanNotRecognizedAction: 'x' }, 'nfc', 'qrCode');
    expect(pressScanTab()).toEqual(getScanDialog({ scanNotRecognizedAction: 'x' }));
  });

  it("replaces the theme's scan settings with those of a header button", () => {
    setScanConfig({ enableNfcScan: false, scanNotRecognizedAction: 'x' }, 'nfc', 'qrCode');
    // An empty object isn't nullish, so it replaces the theme's settings completely: NFC is
    // available again and the action 'x' is gone.
    expect(pressScanTab({})).toEqual(getScanDialog());
    expect(pressScanTab({ enableQrCodeScan: false })).toEqual(signInScreen);
  });
});

it('ignores duplicate and unknown tabs in the settings', () => {
  const getVisibleIds = () => getVisibleTabs().map(({ id }) => id);
  const setVisibleTabs = (value: unknown) =>
    setThemeConfig({ ui: { bottomTabBar: { items: { display: value } } } });
  setVisibleTabs(['cart', 'home', 'cart', 'nowhere']);
  expect(getVisibleIds()).toEqual(['cart', 'home']);
  // A string isn't an array, so the tabs come from the build settings instead.
  setVisibleTabs('cart');
  expect(getVisibleIds()).toEqual(['home', 'news', 'shop', 'stores', 'cart', 'account']);
});

// The build's initial tab wins even if it isn't first. Otherwise the first tab with a screen is
// used, which skips `scan`. If no tab is left, the result is `home`, although it isn't visible.
it.each([
  ['home', ['shop', 'home']],
  ['shop', ['shop', 'cart', 'account']],
  ['stores', ['scan', 'stores', 'cart']],
  ['home', ['scan']],
])('opens the tab "%s" on launch if the visible tabs are %j', (id, display) => {
  setThemeConfig({ ui: { bottomTabBar: { items: { display } } } });
  expect(getInitialTab().id).toBe(id);
});
