// Mocks the native side of the gesture, animation and bottom sheet libraries.
import 'react-native-gesture-handler/jestSetup';

// Reanimated's mock loads the real library, which cannot initialise without its native side.
jest.doMock('react-native-reanimated/src/initializers', () => ({ initializeReanimatedModule() {} }));
jest.doMock('react-native-reanimated', () => require('./reanimated'));
jest.doMock('react-native-worklets', () => require('react-native-worklets/src/mock'));
// The bottom sheet library needs a native tag for its scroll view, but the test renderer creates none.
jest.doMock('@gorhom/bottom-sheet/lib/commonjs/utilities/findNodeHandle', () => ({
  findNodeHandle: () => 1,
}));
