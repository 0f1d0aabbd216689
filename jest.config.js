// Keep Node's `fetch`, because Expo's implementation needs a native module.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

const COMPILED_PACKAGES = [
  'react-native|@react-native|expo|@expo|@react-navigation|@shopify|react-redux|redux',
  // The HTML parser and its dependencies
  'htmlparser2|dom(elementtype|handler|utils|-serializer)|entities',
].join('|');

/** Options for the app's tests. `*.web.test.*` files run as in a browser, all others as on an iPhone. */
const sharedOptions = {
  // Select the test folders with `roots`, not with `<rootDir>` in a pattern. Special characters in the
  // project path, such as "shop [2]", would break the pattern.
  roots: ['<rootDir>/src', '<rootDir>/plugins'],
  // Use the icon package's CommonJS files, because its entry point for phones is an ES module, which Jest
  // does not compile.
  moduleNameMapper: {
    '^lucide-react-native/icons/(.*)$': '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
    '^stacktrace-js$': '<rootDir>/tools/jest/stack-trace.ts',
  },
  // Compile only the packages that publish untranspiled code.
  transformIgnorePatterns: [
    `/node_modules/(?!(${COMPILED_PACKAGES}))`,
    '/node_modules/react-native-reanimated/plugin/',
    '/node_modules/@react-native/babel-preset/',
  ],
  setupFiles: [
    '<rootDir>/tools/jest/performance.ts',
    '<rootDir>/tools/jest/setup.ts',
    '<rootDir>/tools/jest/worker.ts',
  ],
  setupFilesAfterEnv: ['<rootDir>/tools/jest/rules.ts'],
};

// Don't clean up the globals after a test file. Reanimated's timers may still use them, and Node would print
// a warning.
const testEnvironmentOptions = {
  ...require('jest-expo/ios/jest-preset').testEnvironmentOptions,
  globalsCleanup: 'off',
};

// Use the gesture library's source files, as phone bundles do. Babel does not find the worklets in the
// compiled files.
const gestureLibraryFolder = '<rootDir>/node_modules/react-native-gesture-handler/src';
const gestureModuleMapper = {
  '^react-native-gesture-handler$': gestureLibraryFolder,
  '^react-native-gesture-handler/ReanimatedSwipeable$': `${gestureLibraryFolder}/components/ReanimatedSwipeable`,
  '^react-native-gesture-handler/jest-utils$': `${gestureLibraryFolder}/jestUtils`,
};

module.exports = {
  // Restart workers that use more memory than this, because every test file leaks some. With more memory, a
  // worker would take too long to exit, and Jest would report it as stuck.
  workerIdleMemoryLimit: '500MB',
  projects: [
    {
      ...sharedOptions,
      displayName: 'device',
      testEnvironmentOptions,
      moduleNameMapper: { ...sharedOptions.moduleNameMapper, ...gestureModuleMapper },
      preset: 'jest-expo/ios',
      testMatch: ['**/*.test.ts', '**/*.test.tsx'],
      testPathIgnorePatterns: ['/node_modules/', '\\.web\\.test\\.'],
    },
    {
      ...sharedOptions,
      displayName: 'browser',
      preset: 'jest-expo/web',
      moduleNameMapper: {
        ...sharedOptions.moduleNameMapper,
        // Use the browser version of this module, which react-native-svg imports. Expo's bundler does the
        // same.
        '^@react-native/assets-registry/registry$': 'react-native-web/asset-registry',
      },
      testMatch: ['**/*.web.test.ts', '**/*.web.test.tsx'],
    },
    {
      displayName: 'shop-server',
      preset: 'jest-expo/node',
      setupFiles: ['<rootDir>/tools/jest/worker.ts'],
      setupFilesAfterEnv: ['<rootDir>/tools/jest/rules.ts'],
      roots: ['<rootDir>/shop-server'],
      testMatch: ['**/*.test.ts'],
    },
  ],
};
