// Replaces what lies below JavaScript. Add a module here when a file of src/platform starts to use it.
import { createHash } from 'node:crypto';
import { Platform } from 'react-native';
import '../../../tools/jest/motion';
import { nativeLocation } from './native-location';
import {
  addNativeListener,
  type CardSheet,
  emitNativeEvent,
  getNativeState,
  type NativeState,
} from './native-state';
import { dayAt, momentOf } from './system-calendar';

const replace = (name: string, make: () => object) =>
  jest.doMock(name, () => ({ __esModule: true, ...make() }));
const nothing = () => {};
const done = async () => {};

// Views are classes under Jest, and looking up an unmounted class throws. A phone's view keeps its tag.
jest.doMock('react-native/Libraries/ReactNative/RendererProxy', () => {
  const renderer = jest.requireActual('react-native/Libraries/ReactNative/RendererImplementation');
  function findNodeHandle(view?: { measure?: unknown }) {
    try {
      return renderer.findNodeHandle(view);
    } catch (error) {
      // Only the stand-ins of native views are excused: any other unmounted class throws on a phone too.
      if (jest.isMockFunction(view?.measure)) return null;
      throw error;
    }
  }
  return { __esModule: true, ...renderer, findNodeHandle, dispatchCommand: nothing };
});
replace('react-native-safe-area-context', () => {
  const { default: library } = require('react-native-safe-area-context/jest/mock');
  const frame = { x: 0, y: 0, width: 390, height: 844 };
  const initialMetrics = { frame, insets: library.initialWindowMetrics.insets };
  return {
    ...library,
    SafeAreaProvider: (props: object) => library.SafeAreaProvider({ initialMetrics, ...props }),
  };
});
replace('react-native-maps', () => ({ default: require('./native-map').NativeMap }));
replace('react-native-webview', () => require('./web-view'));
replace('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: () => ({ x: 0, y: 0, width: 390, height: 844 }),
  measureFirstChildLayout: () => ({ x: 0, y: 0, width: 390, height: 0 }),
  measureItemLayout: () => ({ x: 0, y: 0, width: 195, height: 100 }),
}));

jest.doMock('react-native/Libraries/Modal/Modal', () =>
  jest.requireActual('react-native/Libraries/Modal/Modal'),
);
replace('react-native/Libraries/Modal/RCTModalHostViewNativeComponent', () => ({
  default: require('./modal-host').ModalHost,
}));
replace('react-native/Libraries/Alert/Alert', () => ({
  default: {
    alert(title: string, message: string, buttons = [], options: { onDismiss?: () => void } = {}) {
      const { alerts, appState } = getNativeState();
      // In the background `RCTAlertController.mm` finds no window scene to show it in.
      if (appState === 'background') return;
      if (Platform.OS === 'android') {
        // DialogModule.kt forgets the alerts of a paused application, and closes the open one for a new one.
        if (appState !== 'active') return;
        for (const { onDismiss } of alerts.splice(0)) setTimeout(() => onDismiss?.());
      }
      alerts.unshift({ title, message, buttons, onDismiss: options.onDismiss });
    },
  },
}));
replace('react-native/Libraries/AppState/AppState', () => ({
  default: {
    get currentState() {
      return getNativeState().appState;
    },
    addEventListener: addNativeListener,
  },
}));
replace('react-native/Libraries/Utilities/BackHandler', () => ({
  default: { addEventListener: addNativeListener, exitApp: nothing },
}));
replace('react-native/Libraries/Settings/Settings', () => ({ default: { set: nothing } }));
replace('react-native/Libraries/Share/Share', () => ({
  default: {
    dismissedAction: 'dismissedAction',
    async share(content: { url?: string }) {
      getNativeState().shared.push(content);
      // RCTConvert.mm takes an empty URL for a folder of the application.
      const isFolder = Platform.OS === 'ios' && content.url === '';
      if (isFolder) getNativeState().errors.push('The application offers a folder of its own to share.');
      return { action: 'sharedAction' };
    },
  },
}));

replace('@react-native-async-storage/async-storage', () => {
  const { values } = getNativeState();
  return {
    default: {
      getItem: async (key: string) => values.get(key) ?? null,
      setItem: async (key: string, text: string) => void values.set(key, text),
      removeItem: async (key: string) => void values.delete(key),
    },
  };
});
replace('expo-secure-store', () => {
  const { secrets } = getNativeState();
  return {
    getItemAsync: async (key: string) => secrets.get(key) ?? null,
    setItemAsync: async (key: string, text: string) => void secrets.set(key, text),
    deleteItemAsync: async (key: string) => void secrets.delete(key),
  };
});
replace('expo-file-system/legacy', () => {
  const { files } = getNativeState();
  return {
    documentDirectory: 'file:///documents/',
    getInfoAsync: async (path: string) => ({
      exists: files.has(path),
      md5: createHash('md5')
        .update(files.get(path) ?? '')
        .digest('hex'),
    }),
    makeDirectoryAsync: done,
    readAsStringAsync: async (path: string, { encoding = 'utf8' } = {}) =>
      encoding === 'base64' ? btoa(files.get(path) ?? '') : files.get(path),
    writeAsStringAsync: async (path: string, text: string) => void files.set(path, text),
    deleteAsync: async (path: string) => void files.delete(path),
    async moveAsync({ from, to }: { from: string; to: string }) {
      files.set(to, files.get(from) ?? '');
      files.delete(from);
    },
  };
});

replace('@react-native-community/netinfo', () => {
  const read = () => ({
    type: getNativeState().isConnected ? 'wifi' : 'none',
    isConnected: getNativeState().isConnected,
  });
  let latest = read();
  addNativeListener('connection', () => {
    latest = read();
  });
  if (Platform.OS === 'android') {
    // What ConnectivityReceiver.java answers until its first look at the network, which it then reports as a change.
    latest = { type: 'unknown', isConnected: false };
    setTimeout(() => emitNativeEvent('connection'));
  }
  return {
    default: {
      configure: nothing,
      fetch: async () => latest,
      addEventListener(listener: (state: typeof latest) => void) {
        listener(latest);
        return addNativeListener('connection', () => listener(latest)).remove;
      },
    },
  };
});
replace('@react-native-community/datetimepicker/src/specs/NativeModuleDatePicker', () => ({
  default: {
    open: ({ value }: { value: number }) =>
      new Promise((resolve) => {
        const answer = (day: string | null) => {
          getNativeState().calendar = null;
          resolve(
            day
              ? { action: 'dateSetAction', timestamp: momentOf(day, value) }
              : { action: 'dismissedAction' },
          );
        };
        getNativeState().calendar = {
          day: dayAt(value),
          openings: (getNativeState().calendar?.openings ?? 0) + 1,
          answer,
        };
      }),
    dismiss: async () => getNativeState().calendar?.answer(null),
  },
}));
for (const picker of ['TimePicker', 'MaterialDatePicker', 'MaterialTimePicker'])
  replace(`@react-native-community/datetimepicker/src/specs/NativeModule${picker}`, () => ({ default: {} }));

replace('expo', () => ({
  ...jest.requireActual('expo'),
  requireNativeModule: (name: string) =>
    name === 'ExpoLocation' ? nativeLocation : jest.requireActual('expo').requireNativeModule(name),
  async reloadAppAsync() {
    // `CoreModule.kt` asks for the activity in front.
    if (getNativeState().appState !== 'active') throw new Error('There is no activity.');
    getNativeState().wantsRestart = true;
  },
}));
replace('@stripe/stripe-react-native', () => {
  let prepared: { activity: number; clientSecret: string; hasApplePay: boolean } | undefined;
  return {
    initStripe: done,
    async initPaymentSheet(params: { paymentIntentClientSecret: string; applePay?: object }) {
      // On Android `PaymentSheetManager.kt` keeps the first activity for as long as the JavaScript runs.
      const activity = prepared?.activity ?? getNativeState().activities;
      const clientSecret = params.paymentIntentClientSecret;
      prepared = { activity, clientSecret, hasApplePay: params.applePay !== undefined };
      return {};
    },
    presentPaymentSheet: () =>
      new Promise((resolve) => {
        // In the background and in an activity that has been closed nothing is shown, and the call is never answered.
        if (
          !prepared ||
          prepared.activity !== getNativeState().activities ||
          getNativeState().appState === 'background'
        )
          return;
        const close: CardSheet['close'] = (error) => {
          getNativeState().cardSheet = null;
          resolve({ error });
        };
        getNativeState().cardSheet = { ...prepared, close };
      }),
    handleURLCallback: async () => false,
  };
});
replace('expo-apple-authentication', () => ({
  AppleAuthenticationScope: {},
  async signInAsync() {
    const identityToken = getNativeState().socialAccount;
    if (!identityToken) throw Object.assign(new Error('Cancelled'), { code: 'ERR_REQUEST_CANCELED' });
    return { identityToken, fullName: { givenName: 'Ada', familyName: 'Wong' } };
  },
}));
replace('react-native-fbsdk-next', () => ({
  AppEventsLogger: { logEvent: nothing, logPurchase: nothing, setUserID: nothing },
  LoginManager: {
    logOut: nothing,
    logInWithPermissions: async () => ({ isCancelled: !getNativeState().socialAccount }),
  },
  Settings: { setAdvertiserTrackingEnabled: async () => true },
  AccessToken: {
    // On iOS a customer who has not allowed tracking gets a "limited" login, without an access token (the library's
    // README.md and RCTFBSDKAccessToken.m).
    getCurrentAccessToken: async () =>
      Platform.OS === 'ios' && !getNativeState().isTrackingAllowed
        ? null
        : { accessToken: getNativeState().socialAccount },
  },
}));
replace('expo-tracking-transparency', () => ({
  async requestTrackingPermissionsAsync() {
    // TrackingTransparencyModule.swift; Android's project does not link the library.
    if (Platform.OS !== 'ios') throw new Error("Cannot find native module 'ExpoTrackingTransparency'");
    getNativeState().isTrackingAllowed = getNativeState().allowsTracking;
    return { granted: getNativeState().isTrackingAllowed };
  },
}));
replace('expo-constants', () => {
  const actual = jest.requireActual('expo-constants');
  const expoConfig = { extra: { facebook: getNativeState().hasFacebook } };
  return { ...actual, default: { ...actual.default, expoConfig } };
});
replace('expo-image-picker', () => {
  const pick = async () => ({ assets: getNativeState().photo && [{ uri: 'file:///photo.heic' }] });
  return {
    requestCameraPermissionsAsync: async () => ({ granted: true }),
    launchCameraAsync: pick,
    launchImageLibraryAsync: pick,
  };
});
replace('expo-image-manipulator', () => {
  const context = (size: NativeState['photo']) => ({
    resize: context,
    renderAsync: async () => ({
      ...size,
      release: nothing,
      /** The saved file holds the picture's size as text. */
      async saveAsync() {
        getNativeState().files.set('file:///photo.jpg', `${size?.width}x${size?.height}`);
        return { uri: 'file:///photo.jpg' };
      },
    }),
  });
  function manipulate(source: string | object, limits: { maxWidth?: number } = {}) {
    if (typeof source === 'string' && !limits.maxWidth)
      getNativeState().errors.push('A large photo fills the memory.');
    return context(getNativeState().photo);
  }
  return { SaveFormat: {}, ImageManipulator: { manipulate } };
});
replace('expo-application', () => ({
  applicationName: 'Lanvoy',
  applicationId: 'com.lanvoy.shop',
  nativeApplicationVersion: '6.5.20',
  nativeBuildVersion: '1',
  getAndroidId: () => 'android-phone',
  getIosIdForVendorAsync: async () => 'ios-phone',
}));
replace('expo-cellular', () => ({ getIsoCountryCodeAsync: async () => 'hk' }));
replace('expo-clipboard', () => ({
  async setStringAsync(text: string) {
    getNativeState().clipboard = text;
    return true;
  },
}));
replace('expo-device', () => ({ isDevice: true }));
replace('expo-linking', () => ({
  getLinkingURL() {
    const { launchLink, lateLink } = getNativeState();
    if (lateLink) setTimeout(() => Object.assign(getNativeState(), { launchLink: lateLink, lateLink: null }));
    return launchLink;
  },
  clearInitialURL() {
    getNativeState().launchLink = null;
  },
  addEventListener: addNativeListener,
  async canOpenURL(url: string) {
    // Late enough for a screen that does not wait to have been rendered.
    await new Promise((resolve) => setTimeout(resolve, 100));
    const systems = ['http', 'https', 'tel', 'mailto', 'sms', 'maps', 'geo'];
    return [...systems, ...getNativeState().applications].includes(url.split(':')[0]!);
  },
  openURL: async (url: string) => getNativeState().openedUrls.push(url),
  openSettings: async () => getNativeState().openedUrls.push('app-settings:'),
}));
replace('expo-localization', () => ({
  getLocales: () => [
    { languageTag: getNativeState().locale, languageCode: getNativeState().locale.split('-')[0] },
  ],
  getCalendars: () => [{ calendar: 'gregory' }],
}));
replace('expo-notifications', () => ({
  AndroidImportance: {},
  SchedulableTriggerInputTypes: {},
  getPermissionsAsync: async () => ({ granted: true }),
  getDevicePushTokenAsync: async () => ({ data: 'push-token' }),
  setNotificationChannelAsync: done,
  scheduleNotificationAsync: done,
  cancelAllScheduledNotificationsAsync: done,
  dismissAllNotificationsAsync: done,
  getBadgeCountAsync: async () => getNativeState().badge,
  async setBadgeCountAsync(count: number) {
    getNativeState().badge = count;
  },
  setNotificationHandler: nothing,
  addNotificationResponseReceivedListener: (listener: () => void) =>
    addNativeListener('notification', listener),
  getLastNotificationResponse: () => null,
  clearLastNotificationResponse: nothing,
}));
replace('expo-camera', () => ({
  Camera: { requestCameraPermissionsAsync: async () => ({ status: 'granted' }) },
  CameraView: 'CameraView',
}));
replace('react-native-nfc-manager', () => ({
  NfcEvents: { DiscoverTag: 'tag', SessionClosed: 'readerClosed' },
  default: {
    start: done,
    isSupported: async () => true,
    isEnabled: async () => true,
    registerTagEvent: done,
    async unregisterTagEvent() {
      // NfcManager.java then leaves the tags to Android, which opens the link of one that still lies there.
      const isNear = Platform.OS === 'android' && Date.now() - getNativeState().tagReadAt < 500;
      if (isNear) getNativeState().errors.push('The system opens the tag that was just read.');
    },
    setAlertMessage: done,
    setEventListener(event: string, listener: ((tag: object) => void) | null) {
      const hear = (tag: object) => {
        getNativeState().tagReadAt = Date.now();
        listener?.(tag);
      };
      getNativeState().listeners.set(event, listener ? [hear] : []);
    },
  },
}));
