import { Platform } from 'react-native';
import { launch, type RunningApp } from './harness/launch';
import {
  createNativeState,
  emitNativeEvent,
  getNativeState,
  type NativeState,
  replaceNativeState,
} from './harness/native-state';
import { realEnvironment, runningRequests, setClock } from './harness/process';
import { readContent } from './harness/reading';
import { type Customer, callDevEndpoint, createLogin, getLastCode, shopUrl } from './harness/shop';
import { type Element, findNativeErrors, getTopmostLayer } from './harness/tree';

export const os = Platform.OS as 'ios' | 'android';

/** A Wednesday at noon, local time: the sample stores are open, whenever the tests run. */
const NOON = new Date(2026, 5, 10, 12);
const STEP_TIMEOUT = 30_000;

type Name = string | RegExp;
type Queries = ReturnType<RunningApp['library']['within']>;

interface StartOptions {
  /** Signed in as this sample customer; a guest otherwise. */
  as?: Customer;
  /** The path or URL that launches the application. */
  link?: string;
  /** The time on the phone and on the server. */
  now?: Date;
  native?: Partial<NativeState>;
  /** Runs after the sample data has been restored and before the application starts. */
  prepare?: (shop: { callDevEndpoint: typeof callDevEndpoint }) => Promise<unknown>;
}

let running: RunningApp | undefined;

async function stop() {
  const ending = running;
  running = undefined;
  await ending?.end();
}

function app() {
  if (!running) throw new Error('Call startPhone() first.');
  return running;
}

afterEach(stop);

const toUrl = (link: string) => (link.includes('://') ? link : `zorvik://${link.replace(/^\//, '')}`);
const matches = (text = '', name: Name) => (typeof name === 'string' ? text === name : name.test(text));
const getRouteName = () => app().store.getState().app.currentRoute?.routeName;

function frontElement() {
  const element = getTopmostLayer(app().screen.UNSAFE_root);
  if (!element) throw new Error('A modal is opening or closing.');
  return element;
}

const getScreen = (): Queries => app().library.within(frontElement());
const readScreen = () => readContent(frontElement());

function check() {
  const faults = [...getNativeState().errors, ...findNativeErrors(app().screen.UNSAFE_root)];
  if (faults.length) throw new Error(`This fails on ${os}:\n${faults.join('\n')}`);
}

function describeScreen() {
  const [alert] = getNativeState().alerts;
  if (alert) return `An alert is open: ${JSON.stringify(alert)}`;
  const shown = getTopmostLayer(app().screen.UNSAFE_root) ? getScreen() : app().screen;
  const label = (element: Element) => element.props['aria-label'] ?? element.props.accessibilityLabel;
  const text = (element: Element | string): string =>
    typeof element === 'string' ? element : element.children.map(text).join('');
  const controls = shown
    .queryAllByRole(/./)
    .filter(({ props }) => props.role ?? props.accessibilityRole)
    .map((element) => {
      const { role, accessibilityRole } = element.props;
      return `${role ?? accessibilityRole} "${label(element) ?? text(element)}"`;
    });
  return `Route: ${getRouteName()}\nRoles: ${controls.join(', ')}\nTexts: ${shown.queryAllByText(/./).map(text).join(' | ')}`;
}

/** Tries until the attempt no longer throws, then checks the whole tree. */
async function waitFor<T>(attempt: () => T | Promise<T>): Promise<T> {
  // Made here, so that its stack leads to the line of the journey.
  const failure = new Error();
  const deadline = realEnvironment.now() + STEP_TIMEOUT;
  for (;;) {
    await realEnvironment.wait(15);
    const outcome = await (async () => ({ value: await attempt() }))().catch((error: Error) => ({ error }));
    if ('value' in outcome) {
      check();
      return outcome.value;
    }
    if (getNativeState().errors.length) check();
    if (realEnvironment.now() > deadline) {
      failure.message = `${outcome.error.message}\n\n${describeScreen()}`;
      throw failure;
    }
  }
}

function pick(elements: Element[], what: string, index = 0) {
  if (getNativeState().alerts.length) throw new Error(`An alert covers ${what}.`);
  const element = elements.at(index);
  if (!element) throw new Error(`There is no ${what}.`);
  return element;
}

const isShown = (text: Name) => {
  const [alert] = getNativeState().alerts;
  if (alert) return matches(alert.title, text) || matches(alert.message, text);
  return getScreen().queryAllByText(text).length > 0;
};

function act(action: () => unknown) {
  app().library.act(() => void action());
  check();
}

const phone = {
  os,
  shopUrl,
  callDevEndpoint,
  getLastCode,
  setClock,
  waitFor,
  getRouteName,
  getState: () => app().store.getState(),
  /** The testing library's queries over what is in front, for what the steps below do not cover. */
  getScreen,
  /** The controls and texts in front, in one quick walk. */
  readScreen,
  get native() {
    return getNativeState();
  },

  /** Waits for an element by role and name. Of several the first counts, or the one at `index` (-1: the last). */
  find: (role: string, name?: Name, index = 0) =>
    waitFor(() => pick(getScreen().queryAllByRole(role, { name }), `${role} "${name}"`, index)),

  /** Waits until the control is enabled and presses it. While a native alert is open, only its buttons count. */
  press: (role: string, name?: Name, index = 0) =>
    waitFor(() => {
      const { alerts } = getNativeState();
      const button = alerts[0]?.buttons.find(({ text }) => name && matches(text, name));
      if (button) {
        alerts.shift();
        return act(() => button.onPress?.());
      }
      const found = getScreen().queryAllByRole(role, { name, disabled: false });
      app().library.fireEvent.press(pick(found, `enabled ${role} "${name}"`, index));
    }),

  /** Replaces the text of the field with this label or placeholder. */
  async type(name: Name, text: string, { submit = false } = {}) {
    const field = () => {
      const found = [
        ...getScreen().queryAllByLabelText(name),
        ...getScreen().queryAllByPlaceholderText(name),
      ];
      const fields = found.filter(
        ({ type, props }) => String(type) === 'TextInput' && props.editable !== false,
      );
      return pick(fields, `field "${name}"`);
    };
    const input = await waitFor(field);
    phone.fireEvent(input, 'focus', { nativeEvent: {} });
    phone.fireEvent(input, 'changeText', text);
    if (submit) phone.fireEvent(input, 'submitEditing', { nativeEvent: { text } });
  },

  /** Waits for a text, on the screen or in a native alert. A string must be the whole text. */
  see: (text: Name) =>
    waitFor(() => {
      if (!isShown(text)) throw new Error(`The text "${text}" is not shown.`);
    }),

  waitUntilGone: (text: Name) =>
    waitFor(() => {
      if (isShown(text)) throw new Error(`The text "${text}" is still shown.`);
    }),

  /** Waits until no request runs and nothing on the screen moves or changes any more. */
  waitUntilIdle() {
    let last = '';
    let repeats = 0;
    return waitFor(() => {
      const isWaiting = runningRequests() > 0;
      const { controls, texts, isLoading } = isWaiting
        ? { isLoading: true, controls: [], texts: [] }
        : readScreen();
      const names = controls.map(({ name, isEnabled, isChecked }) => [name, isEnabled, isChecked]);
      const seen = JSON.stringify([names, texts, getNativeState().alerts, getRouteName()]);
      repeats = seen === last && !isLoading ? repeats + 1 : 0;
      last = seen;
      if (repeats < 3) throw new Error('The application does not come to rest.');
    });
  },

  /** Waits until the route with this name is in front. */
  waitForRoute: (name: string) => waitFor(() => expect(getRouteName()).toBe(name)),

  /** Sends an element any event, such as "layout", "scroll" or "endReached". */
  fireEvent(element: Element, event: string, ...data: unknown[]) {
    app().library.fireEvent(element, event, ...data);
    check();
  },

  /** Sends an event that a replaced native module listens to. */
  emitNativeEvent: (event: string, payload?: unknown) => act(() => emitNativeEvent(event, payload)),

  /** Every Member signs in where the sign-in is open. */
  async signInBySms() {
    await phone.press('button', 'New here? Sign up');
    await phone.type('Mobile Number', '00000001');
    await phone.press('button', 'Continue');
    await phone.press('button', 'Sign In Via SMS');
    await phone.waitForRoute('SmsAuthentication');
    await phone.type('Mobile Validation Code', await phone.getLastCode());
  },

  /** A link arrives from outside: a path of the application or a whole URL. */
  openLink(link: string) {
    getNativeState().launchLink = toUrl(link);
    phone.emitNativeEvent('url', { url: toUrl(link) });
  },

  /** Android's back key; on iOS it stands for the gestures that go back. */
  async goBack() {
    const { library, screen } = app();
    const element = await waitFor(
      () => getTopmostLayer(screen.UNSAFE_root) ?? getScreen().UNSAFE_getByType('Modal' as never),
    );
    if (element !== screen.UNSAFE_root) return library.fireEvent(element, 'requestClose');
    act(() =>
      getNativeState()
        .listeners.get('hardwareBackPress')
        ?.findLast((handler) => handler(undefined as never)),
    );
  },

  /** The customer goes to another application, or comes back. */
  setAppState(appState: 'background' | 'active') {
    getNativeState().appState = appState;
    phone.emitNativeEvent('change', appState);
  },

  /** The customer is elsewhere until everything that the application has asked for is answered. */
  async leaveAppUntilIdle() {
    let repeats = 0;
    phone.setAppState('background');
    await waitFor(() => {
      repeats = runningRequests() > 0 ? 0 : repeats + 1;
      if (repeats < 5) throw new Error('The application does not come to rest.');
    });
    phone.setAppState('active');
  },

  setOnline(isConnected: boolean) {
    getNativeState().isConnected = isConnected;
    phone.emitNativeEvent('connection');
  },

  /** Android closes the application at the back key, and starts it again in the process that it has kept. */
  reopen(link?: string) {
    if (link) getNativeState().launchLink = toUrl(link);
    app().reopen();
  },

  /** Ends the application and starts it again with what it has stored. */
  async restart(link?: string) {
    await stop();
    Object.assign(getNativeState(), {
      wantsRestart: false,
      launchLink: link ? toUrl(link) : null,
      alerts: [],
    });
    await start();
  },
};

async function start(customer?: Customer) {
  running = await launch(customer && (await createLogin(customer)));
  await waitFor(() => expect([undefined, 'AppLoading']).not.toContain(getRouteName()));
}

/** Restores the sample data and starts the whole application on a new phone. Returns when its first screen is open. */
export async function startPhone({ as, link, now = NOON, prepare, ...options }: StartOptions = {}) {
  await stop();
  setClock(now);
  await callDevEndpoint('POST', 'reset', { now });
  await prepare?.({ callDevEndpoint });
  replaceNativeState({ ...createNativeState(), launchLink: link ? toUrl(link) : null, ...options.native });
  await start(as);
  return phone;
}

export type Phone = typeof phone;
