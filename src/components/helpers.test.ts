jest.mock('react-native-reanimated', () => {
  throw new Error('It loads the motion library');
});
jest.mock('react-native-gesture-handler', () => {
  throw new Error('It loads the gesture library');
});

test.each(['./helpers', './catalogue/product-card', './catalogue/products-loading', './lists/paged-list'])(
  '%s is light enough for the first screen',
  (module) => {
    const exported: Record<string, unknown> = require(module);
    expect(Object.entries(exported).filter(([, member]) => member === undefined)).toEqual([]);
  },
);
