// Mocks the native side of the gesture, animation and bottom sheet libraries.
import 'react-native-gesture-handler/jestSetup';

// Skip Reanimated's initialisation. Reanimated's mock loads the real library, whose initialisation fails
// without the native side.
jest.doMock('react-native-reanimated/src/initializers', () => ({ initializeReanimatedModule() {} }));
jest.doMock('react-native-reanimated', () => require('./reanimated'));
jest.doMock('react-native-worklets', () => require('react-native-worklets/src/mock'));
// Return a fake native tag. The bottom sheet library needs one for its scroll view, but the test renderer
// creates none.
jest.doMock('@gorhom/bottom-sheet/lib/commonjs/utilities/findNodeHandle', () => ({
  findNodeHandle: () => 1,
}));
