// Runs the Android bundle in Node, with a fake for the native side. Prints how many modules have run by the
// time the bundle has loaded, and by the time the home page shows its products. The fake returns the values
// that the app needs on launch, and ignores all other calls.
import { readFileSync } from 'node:fs';
import vm from 'node:vm';

const [bundlePath, shopUrl] = process.argv.slice(2);
const LAUNCH_TIMEOUT = 60_000;

/**
 * Replaces every native object or function that has no fake below. Functions whose names end in `Async`
 * return promises.
 */
const nativeStub = new Proxy(function native() {}, {
  get(_, key) {
    if (key === 'then') return undefined;
    if (key === Symbol.toPrimitive) return () => '';
    return String(key).endsWith('Async') ? async () => undefined : nativeStub;
  },
  apply: () => nativeStub,
  construct: () => ({}),
});
const createConstantsModule = (value) => ({ getConstants: () => value });

const screenSize = { width: 390, height: 844 };
const screen = { ...screenSize, scale: 2, fontScale: 1 };
const frame = { x: 0, y: 0, ...screenSize };
const insets = { top: 24, right: 0, bottom: 0, left: 0 };

const phoneContext = vm.createContext({ nativeLoggingHook() {} });
const phoneGlobal = vm.runInContext('globalThis', phoneContext);

const nativeModules = {
  AppState: {
    ...createConstantsModule({ initialAppState: 'active' }),
    addListener() {},
    getCurrentAppState() {},
  },
  DeviceInfo: createConstantsModule({ Dimensions: { window: screen, screen } }),
  ExceptionsManager: {
    reportException({ message, isFatal }) {
      if (isFatal) fail(message);
    },
  },
  I18nManager: createConstantsModule({ isRTL: false }),
  NativeIdleCallbacksCxx: {
    requestIdleCallback: (work) => setTimeout(work, 0, { didTimeout: false, timeRemaining: () => 50 }),
    cancelIdleCallback: clearTimeout,
  },
  NativeMicrotasksCxx: { queueMicrotask },
  PlatformConstants: createConstantsModule({ Version: 36, reactNativeVersion: {} }),
  RNCAsyncStorage: {
    multiGet: (keys, done) =>
      done(
        null,
        keys.map((key) => [key, null]),
      ),
    multiSet: (_, done) => done(null),
    multiRemove: (_, done) => done(null),
  },
  RNCSafeAreaContext: createConstantsModule({ initialWindowMetrics: { frame, insets } }),
  RNGestureHandlerModule: { getModuleId: () => 1 },
  SourceCode: createConstantsModule({ scriptURL: 'file:///index.bundle' }),
  // The animation libraries expect these modules to install global objects.
  ReanimatedModule: {
    installTurboModule: () => Object.assign(phoneGlobal, { __reanimatedModuleProxy: nativeStub }),
  },
  WorkletsModule: {
    installTurboModule: () => Object.assign(phoneGlobal, { __workletsModuleProxy: nativeStub }),
    start() {},
  },
  // Treat these modules as missing. The JavaScript code checks for them and works without them.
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

class FakeResponse extends Emitter {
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

class FakeRequest extends Emitter {
  constructor(reply) {
    super();
    this.reply = reply;
  }
  async start(url, { method, headers }, body) {
    const { pathname, search } = new URL(url);
    this.reply.reply = await fetch(shopUrl + pathname + search, { method, headers, body: body ?? undefined });
  }
  cancel() {}
}

const expoModules = {
  ExpoCrypto: { getRandomValues: (array) => crypto.getRandomValues(array) },
  ExpoFetchModule: { NativeRequest: FakeRequest, NativeResponse: FakeResponse },
  ExpoLocalization: { getLocales: () => [{ languageTag: 'en-HK', languageCode: 'en' }] },
  ExponentFileSystem: { documentDirectory: 'file:///', getInfoAsync: async () => ({ exists: false }) },
  ExpoGo: null,
  NativeModulesProxy: null,
};
const createModuleLookup = (modules) => (name) => {
  const module = name in modules ? modules[name] : nativeStub;
  return module && new Proxy(module, { get: (_, key) => (key in module ? module[key] : nativeStub[key]) });
};

let sendEvent;
const renderedTags = new Set();
const copyNode = (node, change) => ({ ...node, ...change, props: { ...node.props, ...change.props } });

function* iterateNodes(nodes) {
  for (const node of nodes) {
    yield node;
    yield* iterateNodes(node.children);
  }
}

/**
 * Replaces the native renderer. React Native creates a tree of nodes for every update, and passes it to
 * `completeRoot`.
 */
const renderer = {
  registerEventHandler(handler) {
    sendEvent = handler;
  },
  createNode: (tag, name, _, props, handle) => ({ tag, name, props: { ...props }, handle, children: [] }),
  cloneNode: (node) => copyNode(node, {}),
  cloneNodeWithNewChildren: (node, children = []) => copyNode(node, { children }),
  cloneNodeWithNewProps: (node, props) => copyNode(node, { props }),
  cloneNodeWithNewChildrenAndProps: (node, ...rest) =>
    copyNode(node, { props: rest.at(-1), children: rest.length > 1 ? rest[0] : [] }),
  createChildSet: () => [],
  appendChild(parent, child) {
    parent.children.push(child);
    return parent;
  },
  appendChildToSet: (set, child) => void set.push(child),
  completeRoot(_, roots) {
    for (const { tag, name, props, handle } of iterateNodes(roots)) {
      if (/\bHK\$/.test(props.text)) return printReport();
      if (renderedTags.has(tag)) continue;
      renderedTags.add(tag);
      if (name === 'RNGestureHandlerRootView' && !Number.isInteger(props.moduleId))
        fail('a gesture root view has no native module ID, which crashes the app');
      if (name === 'RNCSafeAreaProvider')
        setTimeout(() => sendEvent(handle, 'topInsetsChange', { insets, frame }));
      if (props.onLayout) setTimeout(() => sendEvent(handle, 'topLayout', { layout: frame }));
    }
  },
  unstable_DefaultEventPriority: 32,
  unstable_getCurrentEventPriority: () => 32,
};

const executedModules = [];
let loadedCount = 0;

function fail(reason) {
  console.error(`The app does not launch on Android: ${reason}`);
  process.exit(1);
}

function printReport() {
  const moduleCountByLibrary = {};
  for (const name of executedModules) {
    const [, library = 'the app'] = /^node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(name) ?? [];
    moduleCountByLibrary[library] = (moduleCountByLibrary[library] ?? 0) + 1;
  }
  const sortedLibraries = Object.entries(moduleCountByLibrary).sort(([, a], [, b]) => b - a);
  process.stdout.write(
    JSON.stringify({ loaded: loadedCount, home: executedModules.length, libraries: sortedLibraries }),
    () => process.exit(),
  );
}

const callableModules = {};
let defineModule;
Object.defineProperty(phoneGlobal, '__d', {
  set(originalDefine) {
    defineModule = originalDefine;
  },
  // Return `undefined` until the module system has defined `__d`, because the module system does not replace
  // an existing function.
  get: () =>
    defineModule &&
    ((runModule, name, dependencies) =>
      defineModule(
        (...args) => {
          executedModules.push(name);
          runModule(...args);
        },
        name,
        dependencies,
      )),
});
Object.assign(phoneGlobal, {
  global: phoneGlobal,
  window: phoneGlobal,
  TextEncoder,
  atob,
  btoa,
  setTimeout,
  clearTimeout,
  setInterval,
  clearInterval,
  requestAnimationFrame: (work) => setTimeout(() => work(performance.now()), 16),
  cancelAnimationFrame: clearTimeout,
  nativeFabricUIManager: new Proxy(renderer, { get: (_, name) => renderer[name] ?? nativeStub }),
  nativeModuleProxy: {},
  __turboModuleProxy: createModuleLookup(nativeModules),
  RN$Bridgeless: true,
  RN$registerCallableModule(name, createModule) {
    callableModules[name] = createModule;
  },
  expo: {
    EventEmitter: Emitter,
    NativeModule: Emitter,
    SharedObject: Emitter,
    SharedRef: Emitter,
    modules: new Proxy({}, { get: (_, name) => createModuleLookup(expoModules)(name) }),
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  },
});

setTimeout(() => fail('no products appear on the home page'), LAUNCH_TIMEOUT);
vm.runInContext(readFileSync(bundlePath, 'utf8'), phoneContext);
loadedCount = executedModules.length;
callableModules.AppRegistry().runApplication('main', { rootTag: 1, initialProps: {} });
