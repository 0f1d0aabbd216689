// Keep Node's `fetch`, because Expo's own one needs a phone.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

/** Options for the app's tests. `*.web.test.*` files run as in a browser, all others as on an iPhone. */
const shared = {
  // Use folders instead of patterns with `<rootDir>`. In a pattern, Jest would read special characters in the
  // project's path, such as "shop [2]", as part of the regular expression.
  roots: ['<rootDir>/src', '<rootDir>/plugins'],
  // The icon package's entry for phones is an ES module, which Jest does not compile. Use the CommonJS files
  // instead.
  moduleNameMapper: {
    '^lucide-react-native/icons/(.*)$': '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
  },
  // Compiles the packages of the preset, and others that publish untranspiled code.
  transformIgnorePatterns: [
    '/node_modules/(?!(react-native|@react-native|expo|@expo|@react-navigation|@shopify|react-redux|redux))',
    '/node_modules/react-native-reanimated/plugin/',
    '/node_modules/@react-native/babel-preset/',
  ],
  setupFiles: ['<rootDir>/tools/jest/setup.ts', '<rootDir>/tools/jest/worker.ts'],
  setupFilesAfterEnv: ['<rootDir>/tools/jest/rules.ts'],
};

// Don't clean up the globals after a test file. Reanimated's timers may still use them, which Jest would
// report.
const testEnvironmentOptions = {
  ...require('jest-expo/ios/jest-preset').testEnvironmentOptions,
  globalsCleanup: 'off',
};

// Use the sources of the gesture library, as phone bundles do. Babel does not find the worklets in its
// compiled files.
const gestures = '<rootDir>/node_modules/react-native-gesture-handler/src';
const gestureSources = {
  '^react-native-gesture-handler$': gestures,
  '^react-native-gesture-handler/ReanimatedSwipeable$': `${gestures}/components/ReanimatedSwipeable`,
  '^react-native-gesture-handler/jest-utils$': `${gestures}/jestUtils`,
};

module.exports = {
  // Restart workers above this limit, because each test file leaks some memory. Jest reports a worker as
  // stuck if it needs half a second to free its memory.
  workerIdleMemoryLimit: '500MB',
  projects: [
    {
      ...shared,
      displayName: 'device',
      testEnvironmentOptions,
      moduleNameMapper: { ...shared.moduleNameMapper, ...gestureSources },
      preset: 'jest-expo/ios',
      testMatch: ['**/*.test.ts', '**/*.test.tsx'],
      testPathIgnorePatterns: ['/node_modules/', '\\.web\\.test\\.'],
    },
    {
      ...shared,
      displayName: 'browser',
      preset: 'jest-expo/web',
      moduleNameMapper: {
        ...shared.moduleNameMapper,
        // react-native-svg still imports this module, which Expo's bundler also replaces.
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
