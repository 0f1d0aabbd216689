// Replaces native modules with fakes. If a file in src/platform starts to use another native module, add a
// fake for it here.
import { createHash } from 'node:crypto';
import { Platform } from 'react-native';
import '../../../tools/jest/animation-mocks';
import { nativeLocationFake } from './native-location';
import {
  addNativeListener,
  emitNativeEvent,
  getNativeState,
  type NativeState,
  type PaymentSheet,
} from './native-state';
import { getPickerDay, getPickerTimestamp } from './system-calendar';

/**
 * `jest.doMock` isn't hoisted, so a fake applies only to modules that are required after this line
 * has run. Jest keeps the factory across `jest.resetModules()` and runs it again on the next
 * `require`. Variables inside a factory therefore last for one launch, while `getNativeState()`
 * survives all launches. `__esModule` makes default imports resolve to the `default` key.
 */
const mockModule = (name: string, createModule: () => object) =>
  jest.doMock(name, () => ({ __esModule: true, ...createModule() }));
const noop = () => {};
const asyncNoop = async () => {};

// In Jest, native views are class components, and `findNodeHandle` throws for unmounted class components. On
// a phone, it doesn't throw for native views, so return null for them.
jest.doMock('react-native/Libraries/ReactNative/RendererProxy', () => {
  const renderer = jest.requireActual('react-native/Libraries/ReactNative/RendererImplementation');
  function findNodeHandle(view?: { measure?: unknown }) {
    try {
      return renderer.findNodeHandle(view);
    } catch (error) {
      // Ignore the error only for mocked native views. Other unmounted class components throw on a phone too.
      if (jest.isMockFunction(view?.measure)) return null;
      // Rethrow everything else, so that a mistake in the app's own components still fails the
      // test.
      throw error;
    }
  }
  // The overrides must come after the spread, or the real functions would replace them.
  // `dispatchCommand` does nothing, because no native view exists that could receive a command.
  return { __esModule: true, ...renderer, findNodeHandle, dispatchCommand: noop };
});
mockModule('react-native-safe-area-context', () => {
  const { default: library } = require('react-native-safe-area-context/jest/mock');
  // Keep this size equal to `WINDOW_METRICS` in `launch.ts`. Otherwise, the safe area and
  // `Dimensions` describe different screens.
  const screenFrame = { x: 0, y: 0, width: 390, height: 844 };
  const initialMetrics = { frame: screenFrame, insets: library.initialWindowMetrics.insets };
  return {
    ...library,
    // `props` comes last, so metrics that the app passes itself take precedence over these.
    SafeAreaProvider: (props: object) => library.SafeAreaProvider({ initialMetrics, ...props }),
  };
});
// Load the fake inside the factory, so that it uses the same instance of React as the app after
// each registry reset.
mockModule('react-native-maps', () => ({ default: require('./native-map').NativeMapFake }));
mockModule('react-native-webview', () => require('./web-view'));
mockModule('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: () => ({ x: 0, y: 0, width: 390, height: 844 }),
  measureFirstChildLayout: () => ({ x: 0, y: 0, width: 390, height: 0 }),
  measureItemLayout: () => ({ x: 0, y: 0, width: 195, height: 100 }),
}));

// React Native's Jest setup mocks `Modal`. Restore the real component, so that its own logic runs
// and passes its props to the fake native view below.
jest.doMock('react-native/Libraries/Modal/Modal', () =>
  jest.requireActual('react-native/Libraries/Modal/Modal'),
);
mockModule('react-native/Libraries/Modal/RCTModalHostViewNativeComponent', () => ({
  default: require('./modal-host').ModalHost,
}));
mockModule('react-native/Libraries/Alert/Alert', () => ({
  default: {
    // The outcome depends on the app state. While the app is `inactive`, for example, iOS still
    // shows the alert but Android drops it.
    alert(title: string, message: string, buttons = [], options: { onDismiss?: () => void } = {}) {
      const { alerts, appState } = getNativeState();
      // In the background, iOS has no window scene, so the alert never appears (`RCTAlertController.mm`).
      if (appState === 'background') return;
      if (Platform.OS === 'android') {
        // Android drops alerts while the app is paused, and a new alert dismisses the open one
        // (DialogModule.kt).
        if (appState !== 'active') return;
        // `splice(0)` empties the shared array in place, so the old alert is gone before the new
        // one is added. The timers run `onDismiss` only after `alert` has returned. If A is open
        // and B arrives, the list becomes [B] on Android and [B, A] on iOS.
        for (const { onDismiss } of alerts.splice(0)) setTimeout(() => onDismiss?.());
      }
      alerts.unshift({ title, message, buttons, onDismiss: options.onDismiss });
    },
  },
}));
mockModule('react-native/Libraries/AppState/AppState', () => ({
  default: {
    // This must be a getter. A plain property would keep the state from the moment when the module
    // was loaded, and miss the changes that `reopen` makes in `launch.ts`.
    get currentState() {
      return getNativeState().appState;
    },
    addEventListener: addNativeListener,
  },
}));
mockModule('react-native/Libraries/Utilities/BackHandler', () => ({
  default: { addEventListener: addNativeListener, exitApp: noop },
}));
mockModule('react-native/Libraries/Settings/Settings', () => ({ default: { set: noop } }));
mockModule('react-native/Libraries/Share/Share', () => ({
  default: {
    dismissedAction: 'dismissedAction',
    async share(content: { url?: string }) {
      getNativeState().sharedItems.push(content);
      // iOS turns an empty URL into the path of an app folder (RCTConvert.mm), and would share that folder.
      const sharesAppFolder = Platform.OS === 'ios' && content.url === '';
      if (sharesAppFolder)
        getNativeState().errors.push('The app shares one of its own folders, because the URL is empty.');
      // Sharing succeeds even if an error was recorded above. The recorded error is what makes the
      // test step fail.
      return { action: 'sharedAction' };
    },
  },
}));

mockModule('@react-native-async-storage/async-storage', () => {
  // The map is looked up once per launch, so call `replaceNativeState` before launching. A state
  // that is swapped in later would not be seen by this module. The same applies to the secure
  // store and the file system below.
  const { storedValues } = getNativeState();
  return {
    default: {
      // An unknown key gives null, but a stored empty string is returned as it is, which `||`
      // would not do.
      getItem: async (key: string) => storedValues.get(key) ?? null,
      setItem: async (key: string, text: string) => void storedValues.set(key, text),
      removeItem: async (key: string) => void storedValues.delete(key),
    },
  };
});
mockModule('expo-secure-store', () => {
  const { secureValues } = getNativeState();
  return {
    getItemAsync: async (key: string) => secureValues.get(key) ?? null,
    setItemAsync: async (key: string, text: string) => void secureValues.set(key, text),
    deleteItemAsync: async (key: string) => void secureValues.delete(key),
  };
});
mockModule('expo-file-system/legacy', () => {
  const { files } = getNativeState();
  return {
    documentDirectory: 'file:///documents/',
    // A file that doesn't exist still gets an `md5`, namely that of empty text, so only `exists`
    // tells the two cases apart.
    getInfoAsync: async (path: string) => ({
      exists: files.has(path),
      md5: createHash('md5')
        .update(files.get(path) ?? '')
        .digest('hex'),
    }),
    makeDirectoryAsync: asyncNoop,
    // Files are stored as text and encoded only on request. A saved photo with the text
    // `3024x4032` is read as `MzAyNHg0MDMy` in base64. `btoa` throws for characters above U+00FF.
    readAsStringAsync: async (path: string, { encoding = 'utf8' } = {}) =>
      encoding === 'base64' ? btoa(files.get(path) ?? '') : files.get(path),
    writeAsStringAsync: async (path: string, text: string) => void files.set(path, text),
    deleteAsync: async (path: string) => void files.delete(path),
    // An existing file at `to` is overwritten. The text must be copied before the old entry is
    // deleted.
    async moveAsync({ from, to }: { from: string; to: string }) {
      files.set(to, files.get(from) ?? '');
      files.delete(from);
    },
  };
});

mockModule('@react-native-community/netinfo', () => {
  const getConnectionState = () => ({
    type: getNativeState().isConnected ? 'wifi' : 'none',
    isConnected: getNativeState().isConnected,
  });
  // The app sees this cached value, not the live state. After changing `isConnected`, a test must
  // emit `connection` for the change to reach the app.
  let connection = getConnectionState();
  // Register this listener before the app can add its own. Events reach listeners in the order of
  // registration, so the cached value is already updated when the app's listeners read it.
  addNativeListener('connection', () => {
    connection = getConnectionState();
  });
  if (Platform.OS === 'android') {
    // ConnectivityReceiver.java reports that the phone is offline until the first network check has finished.
    // The result of this check arrives as a change event.
    connection = { type: 'unknown', isConnected: false };
    // The event needs no payload, because the listener above reads the state again. With
    // `isConnected: true`, `fetch` first returns `unknown` and false, and after this timer `wifi`
    // and true.
    setTimeout(() => emitNativeEvent('connection'));
  }
  return {
    default: {
      configure: noop,
      fetch: async () => connection,
      addEventListener(listener: (state: typeof connection) => void) {
        // A new listener is called at once with the current value, so on Android it can first hear
        // that the phone is offline.
        listener(connection);
        return addNativeListener('connection', () => listener(connection)).remove;
      },
    },
  };
});
mockModule('@react-native-community/datetimepicker/src/specs/NativeModuleDatePicker', () => ({
  default: {
    open: ({ value }: { value: number }) =>
      new Promise((resolve) => {
        // Settles the promise of `open`. It is called by the test through `datePicker.selectDay`,
        // or with null by `dismiss`.
        const selectDay = (day: string | null) => {
          getNativeState().datePicker = null;
          resolve(
            day
              ? { action: 'dateSetAction', timestamp: getPickerTimestamp(day, value) }
              : { action: 'dismissedAction' },
          );
        };
        // Closing the picker sets the state to null, so the count starts at 1 each time. It
        // reaches 2 only if the app opens the picker again while it is still open.
        getNativeState().datePicker = {
          day: getPickerDay(value),
          openCount: (getNativeState().datePicker?.openCount ?? 0) + 1,
          selectDay,
        };
      }),
    dismiss: async () => getNativeState().datePicker?.selectDay(null),
  },
}));
// The library can load these modules without a native counterpart. They are empty, so calling one
// of their methods throws.
for (const picker of ['TimePicker', 'MaterialDatePicker', 'MaterialTimePicker'])
  mockModule(`@react-native-community/datetimepicker/src/specs/NativeModule${picker}`, () => ({
    default: {},
  }));

mockModule('expo', () => ({
  ...jest.requireActual('expo'),
  // Only the location module is replaced here. Other names go to Expo's own lookup.
  requireNativeModule: (name: string) =>
    name === 'ExpoLocation' ? nativeLocationFake : jest.requireActual('expo').requireNativeModule(name),
  async reloadAppAsync() {
    // The app can restart only while it has an activity in the foreground (`CoreModule.kt`).
    if (getNativeState().appState !== 'active') throw new Error('There is no activity.');
    getNativeState().isRestartRequested = true;
  },
}));
mockModule('@stripe/stripe-react-native', () => {
  // Example for Android: the sheet is prepared with activity 1, then `reopen` raises
  // `activityCount` to 2. Preparing it again keeps activity 1, so the sheet can't open until a new
  // launch creates this variable afresh. On iOS, `reopen` leaves the count unchanged, so the
  // activities still match.
  let preparedSheet: { activity: number; clientSecret: string; hasApplePay: boolean } | undefined;
  return {
    initStripe: asyncNoop,
    async initPaymentSheet(params: { paymentIntentClientSecret: string; applePay?: object }) {
      // On Android, `PaymentSheetManager.kt` uses the first activity until JavaScript restarts, even if that
      // activity has been closed.
      const activity = preparedSheet?.activity ?? getNativeState().activityCount;
      const clientSecret = params.paymentIntentClientSecret;
      preparedSheet = { activity, clientSecret, hasApplePay: params.applePay !== undefined };
      return {};
    },
    presentPaymentSheet: () =>
      new Promise((resolve) => {
        // If the app is in the background or the activity has been closed, the sheet doesn't open and the
        // promise never settles.
        if (
          !preparedSheet ||
          preparedSheet.activity !== getNativeState().activityCount ||
          getNativeState().appState === 'background'
        )
          return;
        // The state is cleared before the promise settles, so code that waits for the result
        // already finds the sheet closed. Without an `error`, the payment counts as successful.
        const close: PaymentSheet['close'] = (error) => {
          getNativeState().paymentSheet = null;
          resolve({ error });
        };
        getNativeState().paymentSheet = { ...preparedSheet, close };
      }),
    // False means that Stripe has not handled the URL.
    handleURLCallback: async () => false,
  };
});
mockModule('expo-apple-authentication', () => ({
  AppleAuthenticationScope: {},
  async signInAsync() {
    // The account name itself serves as the token. Null makes the sign-in fail with the code for a
    // cancelled request.
    const identityToken = getNativeState().socialAccount;
    if (!identityToken) throw Object.assign(new Error('Cancelled'), { code: 'ERR_REQUEST_CANCELED' });
    return { identityToken, fullName: { givenName: 'Ada', familyName: 'Wong' } };
  },
}));
mockModule('react-native-fbsdk-next', () => ({
  AppEventsLogger: { logEvent: noop, logPurchase: noop, setUserID: noop },
  LoginManager: {
    logOut: noop,
    // Unlike the Apple sign-in above, a cancelled login is reported in the result and doesn't
    // throw.
    logInWithPermissions: async () => ({ isCancelled: !getNativeState().socialAccount }),
  },
  Settings: { setAdvertiserTrackingEnabled: async () => true },
  AccessToken: {
    // On iOS, Facebook returns no access token if the customer has denied tracking, because the login is then
    // "limited" (the library's README.md and RCTFBSDKAccessToken.m).
    getCurrentAccessToken: async () =>
      Platform.OS === 'ios' && !getNativeState().hasTrackingPermission
        ? null
        : { accessToken: getNativeState().socialAccount },
  },
}));
mockModule('expo-tracking-transparency', () => ({
  async requestTrackingPermissionsAsync() {
    // The library works only on iOS (TrackingTransparencyModule.swift). The Android project doesn't link it.
    if (Platform.OS !== 'ios') throw new Error("Cannot find native module 'ExpoTrackingTransparency'");
    // The customer's choice takes effect only once the app asks. Until then,
    // `hasTrackingPermission` is false, and the Facebook fake above returns no access token on
    // iOS.
    getNativeState().hasTrackingPermission = getNativeState().allowsTracking;
    return { granted: getNativeState().hasTrackingPermission };
  },
}));
mockModule('expo-constants', () => {
  const actualConstants = jest.requireActual('expo-constants');
  // This is read when the module is first loaded, so set `hasFacebookConfig` before launching.
  // `expoConfig` is replaced as a whole and has no other fields.
  const expoConfig = { extra: { facebook: getNativeState().hasFacebookConfig } };
  return { ...actualConstants, default: { ...actualConstants.default, expoConfig } };
});
mockModule('expo-image-picker', () => {
  // If `photo` is null, `assets` is null too, which stands for a cancelled picker. The URI doesn't
  // carry the size; `manipulate` below takes it from the state.
  const pickPhoto = async () => ({ assets: getNativeState().photo && [{ uri: 'file:///photo.heic' }] });
  return {
    requestCameraPermissionsAsync: async () => ({ granted: true }),
    launchCameraAsync: pickPhoto,
    launchImageLibraryAsync: pickPhoto,
  };
});
mockModule('expo-image-manipulator', () => {
  // `resize` is this same function, so its argument replaces the previous size completely. After
  // `resize({ width: 1512, height: 2016 })`, the saved text is `1512x2016`. If only a width is
  // given, the height isn't calculated from the aspect ratio.
  const createImageContext = (size: NativeState['photo']) => ({
    resize: createImageContext,
    renderAsync: async () => ({
      ...size,
      release: noop,
      /** Saves the image size as text instead of an image, so that tests can check the size. */
      async saveAsync() {
        // Every save uses the same path, so the latest image overwrites the one before.
        getNativeState().files.set('file:///photo.jpg', `${size?.width}x${size?.height}`);
        return { uri: 'file:///photo.jpg' };
      },
    }),
  });
  function manipulate(source: string | object, limits: { maxWidth?: number } = {}) {
    // Only a string makes the app decode a file; an object is an image that is already loaded.
    // `maxWidth` is only checked here and doesn't change the size: the context starts with the
    // full size of the picked photo.
    if (typeof source === 'string' && !limits.maxWidth)
      getNativeState().errors.push(
        'The app decodes a large photo at full size, which can use up the memory.',
      );
    return createImageContext(getNativeState().photo);
  }
  return { SaveFormat: {}, ImageManipulator: { manipulate } };
});
mockModule('expo-application', () => ({
  applicationName: 'Lanvoy',
  applicationId: 'com.lanvoy.shop',
  nativeApplicationVersion: '6.5.20',
  nativeBuildVersion: '1',
  getAndroidId: () => 'android-phone',
  getIosIdForVendorAsync: async () => 'ios-phone',
}));
mockModule('expo-cellular', () => ({ getIsoCountryCodeAsync: async () => 'hk' }));
mockModule('expo-clipboard', () => ({
  async setStringAsync(text: string) {
    getNativeState().clipboard = text;
    return true;
  },
}));
mockModule('expo-device', () => ({ isDevice: true }));
mockModule('expo-linking', () => ({
  getLinkingURL() {
    const { launchLink, delayedLaunchLink } = getNativeState();
    // The current call still returns the old `launchLink`, because it was read before the timer
    // was set. A later call returns the delayed link. Clearing `delayedLaunchLink` ensures that it
    // is delivered only once.
    if (delayedLaunchLink)
      setTimeout(() =>
        Object.assign(getNativeState(), { launchLink: delayedLaunchLink, delayedLaunchLink: null }),
      );
    return launchLink;
  },
  clearInitialURL() {
    getNativeState().launchLink = null;
  },
  addEventListener: addNativeListener,
  async canOpenURL(url: string) {
    // Respond after the screen has rendered, to reveal screens that don't wait for the response.
    await new Promise((resolve) => setTimeout(resolve, 100));
    const systemSchemes = ['http', 'https', 'tel', 'mailto', 'sms', 'maps', 'geo'];
    // Compares only the part before the first colon, for example `tel` in `tel:123`. Schemes of
    // other apps must be listed in `installedAppSchemes`.
    return [...systemSchemes, ...getNativeState().installedAppSchemes].includes(url.split(':')[0]!);
  },
  openURL: async (url: string) => getNativeState().openedUrls.push(url),
  // Opening the settings is recorded in the same list as the URLs, so tests can check the order of
  // both.
  openSettings: async () => getNativeState().openedUrls.push('app-settings:'),
}));
mockModule('expo-localization', () => ({
  // The locale is read on each call. `en-HK` gives the language code `en`.
  getLocales: () => [
    { languageTag: getNativeState().locale, languageCode: getNativeState().locale.split('-')[0] },
  ],
  getCalendars: () => [{ calendar: 'gregory' }],
}));
mockModule('expo-notifications', () => ({
  AndroidImportance: {},
  SchedulableTriggerInputTypes: {},
  getPermissionsAsync: async () => ({ granted: true }),
  getDevicePushTokenAsync: async () => ({ data: 'push-token' }),
  setNotificationChannelAsync: asyncNoop,
  scheduleNotificationAsync: asyncNoop,
  cancelAllScheduledNotificationsAsync: asyncNoop,
  dismissAllNotificationsAsync: asyncNoop,
  getBadgeCountAsync: async () => getNativeState().badgeCount,
  async setBadgeCountAsync(count: number) {
    getNativeState().badgeCount = count;
  },
  setNotificationHandler: noop,
  addNotificationResponseReceivedListener: (listener: () => void) =>
    addNativeListener('notification', listener),
  getLastNotificationResponse: () => null,
  clearLastNotificationResponse: noop,
}));
mockModule('expo-camera', () => ({
  Camera: { requestCameraPermissionsAsync: async () => ({ status: 'granted' }) },
  CameraView: 'CameraView',
}));
mockModule('react-native-nfc-manager', () => ({
  NfcEvents: { DiscoverTag: 'tag', SessionClosed: 'readerClosed' },
  default: {
    start: asyncNoop,
    isSupported: async () => true,
    isEnabled: async () => true,
    registerTagEvent: asyncNoop,
    // Example for Android: if a tag is read at 1000 ms, unregistering at 1300 ms records an error,
    // but at 1500 ms it doesn't, because the difference is no longer below 500.
    async unregisterTagEvent() {
      // After this call, NfcManager.java no longer intercepts tags. If the tag is still in range, Android
      // opens its link.
      const isTagInRange = Platform.OS === 'android' && Date.now() - getNativeState().lastTagReadAt < 500;
      if (isTagInRange)
        getNativeState().errors.push('Android opens the link of the tag that the app has just read.');
    },
    setAlertMessage: asyncNoop,
    setEventListener(event: string, listener: ((tag: object) => void) | null) {
      const handleEvent = (tag: object) => {
        // Store the time before calling the listener. Otherwise, a listener that unregisters
        // immediately would be compared with the previous tag, and the error would go unnoticed.
        getNativeState().lastTagReadAt = Date.now();
        listener?.(tag);
      };
      // Each event has a single listener here, so a new one replaces the old one, and null removes
      // it. `addNativeListener` would add another one instead.
      getNativeState().listeners.set(event, listener ? [handleEvent] : []);
    },
  },
}));
