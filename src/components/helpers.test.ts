jest.mock('react-native-reanimated', () => {
  throw new Error('The index loads the motion library');
});
jest.mock('react-native-gesture-handler', () => {
  throw new Error('The index loads the gesture library');
});

test('the index is light enough for the first screen', () => {
  const helpers: Record<string, unknown> = require('./helpers');
  expect(Object.entries(helpers).filter(([, helper]) => helper === undefined)).toEqual([]);
});
