export interface NativeAlert {
  title: string;
  message?: string;
  buttons: { text?: string; onPress?: () => void }[];
  onDismiss?: () => void;
}

export interface CardSheet {
  clientSecret: string;
  hasApplePay: boolean;
  /** Without an error the payment is done. */
  close(error?: { code: string; message: string }): void;
}

type Listener = (event: never) => unknown;

/** What the replaced native side knows and has been asked to do. A journey reads and changes it as `phone.native`. */
export function createNativeState() {
  return {
    locale: 'en-HK',
    /** Of the system. The zone of the test is that of the JavaScript engine, which lacks the history of its zone. */
    timeZone: undefined as string | undefined,
    isConnected: true,
    appState: 'active',
    /** Null: the customer refuses the permission. */
    position: { latitude: 22.2819, longitude: 114.1582 } as { latitude: number; longitude: number } | null,
    launchLink: null as string | null,
    /** The launch link where the system hands it over only after the application has asked once, as iOS may. */
    lateLink: null as string | null,
    values: new Map<string, string>(),
    files: new Map<string, string>(),
    secrets: new Map<string, string>(),
    /** The one in front comes first. */
    alerts: [] as NativeAlert[],
    openedUrls: [] as string[],
    /** The URL schemes of other applications on the phone. */
    applications: [] as string[],
    shared: [] as { message?: string; title?: string; url?: string }[],
    /** Whether the build has the ids that the Facebook SDK needs. */
    hasFacebook: false,
    /** What the customer answers when an iPhone asks whether the application may track them. */
    allowsTracking: true,
    isTrackingAllowed: false,
    /** The customer's account at Apple and Facebook. Null: they close the provider's dialog. */
    socialAccount: 'test-customer' as string | null,
    /** The photo that the customer picks. Null: they close the picker. */
    photo: { width: 3024, height: 4032 } as { width: number; height: number } | null,
    clipboard: '',
    badge: 0,
    /** When an NFC tag was read last. */
    tagReadAt: 0,
    /** Set when the application asks to be restarted; `phone.restart()` then does it. */
    wantsRestart: false,
    /** How many activities Android has opened in this process. */
    activities: 1,
    /** The card sheet while it is open. */
    cardSheet: null as CardSheet | null,
    /** Android's calendar dialog while it is open. */
    calendar: null as { day: string; openings: number; answer: (day: string | null) => void } | null,
    /** What a real phone would have refused or crashed on. */
    errors: [] as string[],
    listeners: new Map<string, Listener[]>(),
  };
}

export type NativeState = ReturnType<typeof createNativeState>;

// Every start of the application resets Jest's module registry, so the state is kept on the global object.
const holder = globalThis as { nativeState?: NativeState };

export function getNativeState() {
  holder.nativeState ??= createNativeState();
  return holder.nativeState;
}

export function replaceNativeState(state: NativeState) {
  holder.nativeState = state;
}

export function addNativeListener(event: string, listener: Listener) {
  const { listeners } = getNativeState();
  listeners.set(event, [...(listeners.get(event) ?? []), listener]);
  return {
    remove: () => void listeners.set(event, listeners.get(event)?.filter((one) => one !== listener) ?? []),
  };
}

export function emitNativeEvent(event: string, payload?: unknown) {
  for (const listener of getNativeState().listeners.get(event) ?? []) listener(payload as never);
}
