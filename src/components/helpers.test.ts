jest.mock('react-native-reanimated', () => {
  throw new Error('This module must not load react-native-reanimated');
});
jest.mock('react-native-gesture-handler', () => {
  throw new Error('This module must not load react-native-gesture-handler');
});

test.each(['./helpers', './catalogue/product-card', './catalogue/products-loading', './lists/paged-list'])(
  'loads %s without the animation and gesture libraries',
  (module) => {
    const moduleExports: Record<string, unknown> = require(module);
    expect(Object.entries(moduleExports).filter(([, value]) => value === undefined)).toEqual([]);
  },
);
