export interface NativeAlert {
  title: string;
  message?: string;
  buttons: { text?: string; onPress?: () => void }[];
  onDismiss?: () => void;
}

export interface PaymentSheet {
  clientSecret: string;
  hasApplePay: boolean;
  /** Closes the sheet. The payment has succeeded if there is no `error`. */
  close(error?: { code: string; message: string }): void;
}

type NativeEventListener = (event: never) => unknown;

/**
 * Creates the state of the fake native modules: what the phone reports to the app, and what the app has
 * requested. Tests access it as `phone.native`.
 */
export function createNativeState() {
  return {
    locale: 'en-HK',
    /**
     * Time zone of the system date picker, if it differs from JavaScript's time zone. The date picker uses
     * the UTC offset of the selected year, but Hermes applies the current offset to every year.
     */
    timeZone: undefined as string | undefined,
    isConnected: true,
    appState: 'active',
    /** Null if the customer denies the location permission. */
    position: { latitude: 22.2819, longitude: 114.1582 } as { latitude: number; longitude: number } | null,
    launchLink: null as string | null,
    /**
     * A launch link that becomes available only after the app has first asked for it, as can happen on iOS.
     */
    delayedLaunchLink: null as string | null,
    storedValues: new Map<string, string>(),
    files: new Map<string, string>(),
    secureValues: new Map<string, string>(),
    /** Open alerts. The topmost alert comes first. */
    alerts: [] as NativeAlert[],
    openedUrls: [] as string[],
    /** URL schemes of the other apps on the phone. */
    installedAppSchemes: [] as string[],
    sharedItems: [] as { message?: string; title?: string; url?: string }[],
    /** Whether the build contains the IDs that the Facebook SDK needs. */
    hasFacebookConfig: false,
    /** Whether the customer allows tracking when iOS asks for permission. */
    allowsTracking: true,
    hasTrackingPermission: false,
    /** The customer's Apple or Facebook account. Null if the customer cancels the provider's dialog. */
    socialAccount: 'test-customer' as string | null,
    /** The photo that the customer picks. Null if the customer cancels the picker. */
    photo: { width: 3024, height: 4032 } as { width: number; height: number } | null,
    clipboard: '',
    badgeCount: 0,
    /** When the last NFC tag was read. */
    lastTagReadAt: 0,
    /** Whether the app has requested a restart. Call `phone.restart()` to perform it. */
    isRestartRequested: false,
    /** The number of activities that Android has created in this process. */
    activityCount: 1,
    /** The native payment sheet while it is open. */
    paymentSheet: null as PaymentSheet | null,
    /** Android's date picker while it is open. `selectDay(null)` cancels it. */
    datePicker: null as { day: string; openCount: number; selectDay: (day: string | null) => void } | null,
    /** Problems that would occur on a real phone. They make the current test step fail. */
    errors: [] as string[],
    listeners: new Map<string, NativeEventListener[]>(),
  };
}

export type NativeState = ReturnType<typeof createNativeState>;

// Each launch resets Jest's module registry, so keep the state on the global object.
const globalObject = globalThis as { nativeState?: NativeState };

export function getNativeState() {
  globalObject.nativeState ??= createNativeState();
  return globalObject.nativeState;
}

export function replaceNativeState(state: NativeState) {
  globalObject.nativeState = state;
}

export function addNativeListener(event: string, listener: NativeEventListener) {
  const { listeners } = getNativeState();
  listeners.set(event, [...(listeners.get(event) ?? []), listener]);
  return {
    remove: () =>
      void listeners.set(event, listeners.get(event)?.filter((other) => other !== listener) ?? []),
  };
}

export function emitNativeEvent(event: string, payload?: unknown) {
  for (const listener of getNativeState().listeners.get(event) ?? []) listener(payload as never);
}
