import { Platform } from 'react-native';
import { getPendingRequestCount, realEnvironment, setClock } from './harness/app-process';
import { type Element, findNativeErrors, getTopmostLayer } from './harness/element-tree';
import { launchInNewProcess, type RunningApp } from './harness/launch';
import {
  createNativeState,
  emitNativeEvent,
  getNativeState,
  type NativeState,
  replaceNativeState,
} from './harness/native-state';
import { readScreenContent } from './harness/screen-content';
import {
  callDevEndpoint,
  createSession,
  getVerificationCode,
  type SampleCustomer,
  shopUrl,
} from './harness/shop-server';

export const os = Platform.OS as 'ios' | 'android';

/** A Wednesday at noon in local time, when the sample stores are open. */
const NOON = new Date(2026, 5, 10, 12);
const STEP_TIMEOUT = 30_000;
const RETRY_INTERVAL = 50;

type TextMatch = string | RegExp;
type Queries = ReturnType<RunningApp['library']['within']>;

interface StartPhoneOptions {
  /** The sample customer who is signed in. If omitted, the customer is a guest. */
  customer?: SampleCustomer;
  /** Path or URL of the link that launches the app. */
  link?: string;
  /** The current time on the phone and on the server. */
  now?: Date;
  /** Initial state of the phone, such as its permissions and installed apps. */
  native?: Partial<NativeState>;
  /** Changes the sample data before the app launches. */
  prepare?: (shop: { callDevEndpoint: typeof callDevEndpoint }) => Promise<unknown>;
}

let runningApp: RunningApp | undefined;

async function stopApp() {
  const previousApp = runningApp;
  runningApp = undefined;
  await previousApp?.terminate();
}

function getRunningApp() {
  if (!runningApp) throw new Error('Call startPhone() first.');
  return runningApp;
}

afterEach(stopApp);

const toAppUrl = (link: string) => (link.includes('://') ? link : `zorvik://${link.replace(/^\//, '')}`);
const matchesText = (text = '', name: TextMatch) =>
  typeof name === 'string' ? text === name : name.test(text);
const getRouteName = () => getRunningApp().store.getState().app.currentRoute?.routeName;

function requireTopmostLayer() {
  const element = getTopmostLayer(getRunningApp().screen);
  if (!element) throw new Error('A modal is opening or closing.');
  return element;
}

const getScreen = (): Queries => getRunningApp().library.within(requireTopmostLayer());
const readScreen = () => readScreenContent(requireTopmostLayer());

function assertNoNativeErrors() {
  const errors = [...getNativeState().errors, ...findNativeErrors(getRunningApp().screen)];
  if (errors.length) throw new Error(`This fails on ${os}:\n${errors.join('\n')}`);
}

function describeScreen() {
  const [alert] = getNativeState().alerts;
  if (alert) return `An alert is open: ${JSON.stringify(alert)}`;
  const { screen } = getRunningApp();
  const { controls, texts } = readScreenContent(getTopmostLayer(screen) ?? screen.UNSAFE_root);
  const controlNames = controls.map(({ role, name }) => `${role} "${name}"`);
  return `Route: ${getRouteName()}\nControls: ${controlNames.join(', ')}\nTexts: ${texts.join(' | ')}`;
}

/**
 * Repeats `attempt` until it no longer throws. Then checks the screen for errors that occur only on phones.
 */
async function waitFor<T>(attempt: () => T | Promise<T>): Promise<T> {
  // Create the error here, so that its stack trace contains the line of the test.
  const timeoutError = new Error();
  const deadline = realEnvironment.now() + STEP_TIMEOUT;
  // Let the app respond to the previous step first. Otherwise, the attempt could use an outdated screen.
  await realEnvironment.wait(15);
  for (;;) {
    const outcome = await (async () => ({ value: await attempt() }))().catch((error: Error) => ({ error }));
    if ('value' in outcome) {
      assertNoNativeErrors();
      return outcome.value;
    }
    if (getNativeState().errors.length) assertNoNativeErrors();
    if (realEnvironment.now() > deadline) {
      timeoutError.message = `${outcome.error.message}\n\n${describeScreen()}`;
      throw timeoutError;
    }
    await realEnvironment.wait(RETRY_INTERVAL);
  }
}

function getElementAt(elements: Element[], description: string, index = 0) {
  if (getNativeState().alerts.length) throw new Error(`An alert covers ${description}.`);
  const element = elements.at(index);
  if (!element) throw new Error(`There is no ${description}.`);
  return element;
}

const isTextVisible = (text: TextMatch) => {
  const [alert] = getNativeState().alerts;
  if (alert) return matchesText(alert.title, text) || matchesText(alert.message, text);
  return getScreen().queryAllByText(text).length > 0;
};

function act(action: () => unknown) {
  getRunningApp().library.act(() => void action());
  assertNoNativeErrors();
}

/** Closes all toasts, as the first touch on a phone does. They cover everything except the tab bar. */
function closeToasts(screen: Queries) {
  const { fireEvent } = getRunningApp().library;
  for (const toastArea of screen.queryAllByTestId('toast-area')) {
    fireEvent(toastArea, 'pressIn');
    fireEvent(toastArea, 'pressOut');
  }
}

const phone = {
  os,
  shopUrl,
  callDevEndpoint,
  getVerificationCode,
  setClock,
  waitFor,
  getRouteName,
  getState: () => getRunningApp().store.getState(),
  /** Returns Testing Library's queries for the topmost layer. Use them if none of the steps below fits. */
  getScreen,
  /** Returns the controls and texts of the topmost layer. Faster than the queries of `getScreen`. */
  readScreen,
  get native() {
    return getNativeState();
  },

  /**
   * Waits for an element with this role and name. If several elements match, returns the one at `index` (-1
   * for the last).
   */
  find: (role: string, name?: TextMatch, index = 0) =>
    waitFor(() => getElementAt(getScreen().queryAllByRole(role, { name }), `${role} "${name}"`, index)),

  /**
   * Waits until the control is enabled, and presses it. While a native alert is open, only its buttons can be
   * pressed.
   */
  press: (role: string, name?: TextMatch, index = 0) =>
    waitFor(() => {
      const { alerts } = getNativeState();
      const alertButton = alerts[0]?.buttons.find(({ text }) => name && matchesText(text, name));
      if (alertButton) {
        alerts.shift();
        return act(() => alertButton.onPress?.());
      }
      const screen = getScreen();
      const controls = screen.queryAllByRole(role, { name, disabled: false });
      const control = getElementAt(controls, `enabled ${role} "${name}"`, index);
      if (role !== 'tab') closeToasts(screen);
      getRunningApp().library.fireEvent.press(control);
    }),

  /** Replaces the text of the field with this label or placeholder. */
  async type(name: TextMatch, text: string, { submit = false } = {}) {
    const findField = () => {
      const elements = [
        ...getScreen().queryAllByLabelText(name),
        ...getScreen().queryAllByPlaceholderText(name),
      ];
      const fields = elements.filter(
        ({ type, props }) => String(type) === 'TextInput' && props.editable !== false,
      );
      return getElementAt(fields, `field "${name}"`);
    };
    const input = await waitFor(findField);
    phone.fireEvent(input, 'focus', { nativeEvent: {} });
    phone.fireEvent(input, 'changeText', text);
    if (submit) phone.fireEvent(input, 'submitEditing', { nativeEvent: { text } });
  },

  /**
   * Waits until a text is visible on the screen or in a native alert. A string has to match the whole text.
   */
  see: (text: TextMatch) =>
    waitFor(() => {
      if (!isTextVisible(text)) throw new Error(`The text "${text}" is not visible.`);
    }),

  waitUntilGone: (text: TextMatch) =>
    waitFor(() => {
      if (isTextVisible(text)) throw new Error(`The text "${text}" is still visible.`);
    }),

  /** Waits until no request is pending and the screen no longer changes. */
  waitUntilIdle() {
    let previousSnapshot = '';
    let unchangedCount = 0;
    return waitFor(() => {
      const hasPendingRequests = getPendingRequestCount() > 0;
      const { controls, texts, isLoading } = hasPendingRequests
        ? { isLoading: true, controls: [], texts: [] }
        : readScreen();
      const controlStates = controls.map(({ name, isEnabled, isChecked }) => [name, isEnabled, isChecked]);
      const snapshot = JSON.stringify([controlStates, texts, getNativeState().alerts, getRouteName()]);
      unchangedCount = snapshot === previousSnapshot && !isLoading ? unchangedCount + 1 : 0;
      previousSnapshot = snapshot;
      if (unchangedCount < 3) throw new Error('The app is still busy.');
    });
  },

  waitForRoute: (name: string) => waitFor(() => expect(getRouteName()).toBe(name)),

  /** Fires an event on an element, such as "layout", "scroll" or "endReached". */
  fireEvent(element: Element, event: string, ...data: unknown[]) {
    getRunningApp().library.fireEvent(element, event, ...data);
    assertNoNativeErrors();
  },

  /** Emits an event of a fake native module. */
  emitNativeEvent: (event: string, payload?: unknown) => act(() => emitNativeEvent(event, payload)),

  /** Signs in as the sample customer "Every Member". Call this while the sign-in screen is open. */
  async signInBySms() {
    await phone.press('button', 'New here? Sign up');
    await phone.type('Mobile Number', '00000001');
    await phone.press('button', 'Continue');
    await phone.press('button', 'Sign In Via SMS');
    await phone.waitForRoute('SmsAuthentication');
    await phone.type('Mobile Validation Code', await phone.getVerificationCode());
  },

  /** Completes the registration form for a new mobile number. */
  async register() {
    await phone.type('Password', 'long enough');
    await phone.type('First Name', 'Ada');
    await phone.type('Last Name', 'Wong');
    await phone.press('button', /Via SMS/);
    await phone.press('button', 'OK');
    await phone.type('Mobile Validation Code', await phone.getVerificationCode());
    await phone.press('checkbox', /terms and conditions/);
    await phone.press('button', 'SUBMIT');
  },

  /** Opens a link as if it came from another app. Accepts a path or a URL. */
  openLink(link: string) {
    getNativeState().launchLink = toAppUrl(link);
    phone.emitNativeEvent('url', { url: toAppUrl(link) });
  },

  /** Presses Android's back button, or performs a back gesture on iOS. */
  async goBack() {
    const { library, screen } = getRunningApp();
    const element = await waitFor(
      () => getTopmostLayer(screen) ?? getScreen().UNSAFE_getByType('Modal' as never),
    );
    if (element !== screen.UNSAFE_root) return library.fireEvent(element, 'requestClose');
    act(() =>
      getNativeState()
        .listeners.get('hardwareBackPress')
        ?.findLast((handler) => handler(undefined as never)),
    );
  },

  /** Moves the app to the background or the foreground. */
  setAppState(appState: 'background' | 'active') {
    getNativeState().appState = appState;
    phone.emitNativeEvent('change', appState);
  },

  /** Moves the app to the background until all its requests have finished, then back to the foreground. */
  async leaveAppUntilIdle() {
    let idleCount = 0;
    phone.setAppState('background');
    await waitFor(() => {
      idleCount = getPendingRequestCount() > 0 ? 0 : idleCount + 1;
      if (idleCount < 3) throw new Error('The app is still busy.');
    });
    phone.setAppState('active');
  },

  /**
   * Moves the app to the background, moves all clocks forward by the given number of hours, and returns to the
   * app. `changeShop` runs while the app is in the background.
   */
  async returnLater(hours: number, changeShop?: () => Promise<unknown>) {
    phone.setAppState('background');
    const now = new Date(Date.now() + hours * 3_600_000);
    setClock(now);
    await callDevEndpoint('POST', 'clock', { now });
    await changeShop?.();
    phone.setAppState('active');
  },

  setOnline(isConnected: boolean) {
    getNativeState().isConnected = isConnected;
    phone.emitNativeEvent('connection');
  },

  /** Reopens the app in the same process, as if the customer had left it with Android's back button. */
  reopen(link?: string) {
    if (link) getNativeState().launchLink = toAppUrl(link);
    getRunningApp().reopen();
  },

  /** Terminates the app and launches it again with its stored data. */
  async restart(link?: string) {
    await stopApp();
    Object.assign(getNativeState(), {
      isRestartRequested: false,
      launchLink: link ? toAppUrl(link) : null,
      alerts: [],
    });
    await launchApp();
  },
};

async function launchApp(customer?: SampleCustomer) {
  runningApp = await launchInNewProcess(customer && (await createSession(customer)));
  await waitFor(() => expect([undefined, 'AppLoading']).not.toContain(getRouteName()));
}

/** Restores the sample data and launches the app on a new phone. Resolves once the first screen is open. */
export async function startPhone({
  customer,
  link,
  now = NOON,
  prepare,
  ...options
}: StartPhoneOptions = {}) {
  await stopApp();
  setClock(now);
  await callDevEndpoint('POST', 'reset', { now });
  await prepare?.({ callDevEndpoint });
  replaceNativeState({ ...createNativeState(), launchLink: link ? toAppUrl(link) : null, ...options.native });
  await launchApp(customer);
  return phone;
}

export type Phone = typeof phone;
