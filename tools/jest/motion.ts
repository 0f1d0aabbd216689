// Stand-ins for the native side of the gesture, motion and sheet libraries.
import 'react-native-gesture-handler/jestSetup';

// The library's mock loads the library, whose start on a phone needs the native side.
jest.doMock('react-native-reanimated/src/initializers', () => ({ initializeReanimatedModule() {} }));
jest.doMock('react-native-reanimated', () => require('./reanimated'));
jest.doMock('react-native-worklets', () => require('react-native-worklets/src/mock'));
// The test renderer gives views no native tag, and the sheet library needs one for its scroll view.
jest.doMock('@gorhom/bottom-sheet/lib/commonjs/utilities/findNodeHandle', () => ({
  findNodeHandle: () => 1,
}));
