// Runs a phone's bundle in Node and counts the modules that have run when the bundle has loaded, and when the home
// page shows its products. The native side is a stand-in: it keeps what is rendered, answers what the start has to
// know, and takes everything else without doing anything.
import { readFileSync } from 'node:fs';
import vm from 'node:vm';

const [file, shop] = process.argv.slice(2);
const TIME_LIMIT = 60_000;

/** Any object or function that a library looks up, gets or calls. Those that are named so give promises. */
const anything = new Proxy(function native() {}, {
  get(_, key) {
    if (key === 'then') return undefined;
    if (key === Symbol.toPrimitive) return () => '';
    return String(key).endsWith('Async') ? async () => undefined : anything;
  },
  apply: () => anything,
  construct: () => ({}),
});
const constants = (value) => ({ getConstants: () => value });

const size = { width: 390, height: 844 };
const screen = { ...size, scale: 2, fontScale: 1 };
const frame = { x: 0, y: 0, ...size };
const insets = { top: 24, right: 0, bottom: 0, left: 0 };

const phone = vm.createContext({ nativeLoggingHook() {} });
const global = vm.runInContext('globalThis', phone);

const nativeModules = {
  AppState: { ...constants({ initialAppState: 'active' }), addListener() {}, getCurrentAppState() {} },
  DeviceInfo: constants({ Dimensions: { window: screen, screen } }),
  ExceptionsManager: {
    reportException({ message, isFatal }) {
      if (isFatal) fail(message);
    },
  },
  I18nManager: constants({ isRTL: false }),
  NativeIdleCallbacksCxx: {
    requestIdleCallback: (work) => setTimeout(work, 0, { didTimeout: false, timeRemaining: () => 50 }),
    cancelIdleCallback: clearTimeout,
  },
  NativeMicrotasksCxx: { queueMicrotask },
  PlatformConstants: constants({ Version: 36, reactNativeVersion: {} }),
  RNCAsyncStorage: {
    multiGet: (keys, done) =>
      done(
        null,
        keys.map((key) => [key, null]),
      ),
    multiSet: (_, done) => done(null),
    multiRemove: (_, done) => done(null),
  },
  RNCSafeAreaContext: constants({ initialWindowMetrics: { frame, insets } }),
  RNGestureHandlerModule: { getModuleId: () => 1 },
  SourceCode: constants({ scriptURL: 'file:///index.bundle' }),
  // They install their own objects.
  ReanimatedModule: {
    installTurboModule: () => Object.assign(global, { __reanimatedModuleProxy: anything }),
  },
  WorkletsModule: {
    installTurboModule: () => Object.assign(global, { __workletsModuleProxy: anything }),
    start() {},
  },
  // A phone has one of several stores, and none of the tools for development.
  ExpoGo: null,
  NativeReactNativeFeatureFlagsCxx: null,
  PlatformLocalStorage: null,
  RNC_AsyncSQLiteDBStorage: null,
};

class Emitter {
  addListener() {
    return { remove() {} };
  }
  removeListener() {}
  removeAllListeners() {}
}

class Reply extends Emitter {
  get status() {
    return this.reply.status;
  }
  get _rawHeaders() {
    return [...this.reply.headers];
  }
  text() {
    return this.reply.text();
  }
}

class Request extends Emitter {
  constructor(reply) {
    super();
    this.reply = reply;
  }
  async start(url, { method, headers }, body) {
    const { pathname, search } = new URL(url);
    this.reply.reply = await fetch(shop + pathname + search, { method, headers, body: body ?? undefined });
  }
  cancel() {}
}

const expoModules = {
  ExpoCrypto: { getRandomValues: (array) => crypto.getRandomValues(array) },
  ExpoFetchModule: { NativeRequest: Request, NativeResponse: Reply },
  ExpoLocalization: { getLocales: () => [{ languageTag: 'en-HK', languageCode: 'en' }] },
  ExponentFileSystem: { documentDirectory: 'file:///', getInfoAsync: async () => ({ exists: false }) },
  ExpoGo: null,
  NativeModulesProxy: null,
};
const lookIn = (modules) => (name) => {
  const module = name in modules ? modules[name] : anything;
  return module && new Proxy(module, { get: (_, key) => (key in module ? module[key] : anything[key]) });
};

let sendEvent;
const known = new Set();
const changed = (node, change) => ({ ...node, ...change, props: { ...node.props, ...change.props } });

function* nodesOf(nodes) {
  for (const node of nodes) {
    yield node;
    yield* nodesOf(node.children);
  }
}

/** React Native's renderer builds trees of nodes, and the phone would show each completed one. */
const renderer = {
  registerEventHandler(handler) {
    sendEvent = handler;
  },
  createNode: (tag, name, _, props, handle) => ({ tag, name, props: { ...props }, handle, children: [] }),
  cloneNode: (node) => changed(node, {}),
  cloneNodeWithNewChildren: (node, children = []) => changed(node, { children }),
  cloneNodeWithNewProps: (node, props) => changed(node, { props }),
  cloneNodeWithNewChildrenAndProps: (node, ...rest) =>
    changed(node, { props: rest.at(-1), children: rest.length > 1 ? rest[0] : [] }),
  createChildSet: () => [],
  appendChild(parent, child) {
    parent.children.push(child);
    return parent;
  },
  appendChildToSet: (set, child) => void set.push(child),
  completeRoot(_, roots) {
    for (const { tag, name, props, handle } of nodesOf(roots)) {
      if (/\bHK\$/.test(props.text)) return finish();
      if (known.has(tag)) continue;
      known.add(tag);
      if (name === 'RNGestureHandlerRootView' && !Number.isInteger(props.moduleId))
        fail('a view for gestures names no native module, and Android closes the application');
      if (name === 'RNCSafeAreaProvider')
        setTimeout(() => sendEvent(handle, 'topInsetsChange', { insets, frame }));
      if (props.onLayout) setTimeout(() => sendEvent(handle, 'topLayout', { layout: frame }));
    }
  },
  unstable_DefaultEventPriority: 32,
  unstable_getCurrentEventPriority: () => 32,
};

const ran = [];
let loaded = 0;

function fail(reason) {
  console.error(`The application does not start on a phone: ${reason}`);
  process.exit(1);
}

function finish() {
  const libraries = {};
  for (const name of ran) {
    const [, library = 'the application'] = /^node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(name) ?? [];
    libraries[library] = (libraries[library] ?? 0) + 1;
  }
  const largest = Object.entries(libraries).sort(([, a], [, b]) => b - a);
  process.stdout.write(JSON.stringify({ loaded, home: ran.length, libraries: largest }), () =>
    process.exit(),
  );
}

const callable = {};
let define;
Object.defineProperty(global, '__d', {
  set(real) {
    define = real;
  },
  // The module system defines nothing where it finds another one.
  get: () =>
    define &&
    ((run, name, needs) =>
      define(
        (...args) => {
          ran.push(name);
          run(...args);
        },
        name,
        needs,
      )),
});
Object.assign(global, {
  global,
  window: global,
  TextEncoder,
  atob,
  btoa,
  setTimeout,
  clearTimeout,
  setInterval,
  clearInterval,
  requestAnimationFrame: (work) => setTimeout(() => work(performance.now()), 16),
  cancelAnimationFrame: clearTimeout,
  nativeFabricUIManager: new Proxy(renderer, { get: (_, name) => renderer[name] ?? anything }),
  nativeModuleProxy: {},
  __turboModuleProxy: lookIn(nativeModules),
  RN$Bridgeless: true,
  RN$registerCallableModule(name, make) {
    callable[name] = make;
  },
  expo: {
    EventEmitter: Emitter,
    NativeModule: Emitter,
    SharedObject: Emitter,
    SharedRef: Emitter,
    modules: new Proxy({}, { get: (_, name) => lookIn(expoModules)(name) }),
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  },
});

setTimeout(() => fail('it shows no products'), TIME_LIMIT);
vm.runInContext(readFileSync(file, 'utf8'), phone);
loaded = ran.length;
callable.AppRegistry().runApplication('main', { rootTag: 1, initialProps: {} });
