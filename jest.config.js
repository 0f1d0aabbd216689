// Expo's own fetch needs a phone; with this it leaves Node's in place.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

/** Device files run as an iPhone would resolve them, `*.web.test.*` as a browser does. */
const shared = {
  // Folders and no patterns with `<rootDir>`: in those Jest takes the name of a folder above, such as "shop [2]", for
  // a part of the expression.
  roots: ['<rootDir>/src', '<rootDir>/plugins'],
  // The icons' own entry for phones is a module file that is not compiled for tests.
  moduleNameMapper: {
    '^lucide-react-native/icons/(.*)$': '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
  },
  // Packages that publish untranspiled code, besides what the preset names.
  transformIgnorePatterns: [
    '/node_modules/(?!(react-native|@react-native|expo|@expo|@react-navigation|@shopify|react-redux|redux))',
    '/node_modules/react-native-reanimated/plugin/',
    '/node_modules/@react-native/babel-preset/',
  ],
  setupFiles: ['<rootDir>/tools/jest/setup.ts', '<rootDir>/tools/jest/worker.ts'],
  setupFilesAfterEnv: ['<rootDir>/tools/jest/rules.ts'],
};

// The motion library's timers may run after the last test of a file, which Jest would report.
const testEnvironmentOptions = {
  ...require('jest-expo/ios/jest-preset').testEnvironmentOptions,
  globalsCleanup: 'off',
};

// Phones bundle the gesture library's sources. In its compiled files Babel does not find the worklets.
const gestures = '<rootDir>/node_modules/react-native-gesture-handler/src';
const gestureSources = {
  '^react-native-gesture-handler$': gestures,
  '^react-native-gesture-handler/ReanimatedSwipeable$': `${gestures}/components/ReanimatedSwipeable`,
  '^react-native-gesture-handler/jest-utils$': `${gestures}/jestUtils`,
};

module.exports = {
  // Each test file leaves some memory behind, and Jest counts a worker as stuck that takes half a second to free it.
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
        // Expo's bundler replaces this one too, which react-native-svg still asks for.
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
