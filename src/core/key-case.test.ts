/*
 * Pins how keys change between snake case and camel case, and which keys must pass through
 * untouched. The tests cover the single-key converters first, then the recursive ones that apply
 * them to whole trees.
 */
import {
  camelCase,
  convertKeysToCamelCase,
  convertKeysToSnakeCase,
  pascalCase,
  toSnakeCaseKey,
} from './key-case';

// "pay2go_params" is split and joined to "pay2goParams", then the letter after the digit is
// raised, giving "pay2GoParams". "isLastPage" is split at its capitals first, so it survives the
// lower-casing.
test.each([
  ['is_last_page', 'isLastPage'],
  ['isLastPage', 'isLastPage'],
  ['pay2go_params', 'pay2GoParams'],
  ['pay2GoParams', 'pay2GoParams'],
  ['street_line_1', 'streetLine1'],
  ['en-HK', 'enHk'],
  ['2025-03-01', '20250301'],
  ['gteBuild110', 'gteBuild110'],
  ['take away.time', 'takeAwayTime'],
])('converts %s to the camel-case key %s', (text, expected) => {
  expect(camelCase(text)).toBe(expected);
});

test('converts keys to snake case and Pascal case', () => {
  expect(['pageSize', 'page_size', 'pay2GoParams', 'iso3166Eq'].map(toSnakeCaseKey)).toEqual([
    'page_size',
    'page_size',
    'pay2_go_params',
    'iso3166_eq',
  ]);
  expect(pascalCase('color_options')).toBe('ColorOptions');
});

test('converts response keys to camel case, except for keys below `stopPaths` and keys that contain "|"', () => {
  const response = {
    cart_lines: [{ sku_id: 1, 'skus|product_type': { unit_price: '1.0' } }],
    data: [{ pay_params: { merchant_id: 'A', 'x|y_z': { a_b: 1 } }, other_params: { merchant_id: 'B' } }],
  };
  // Stop paths match the original snake-case keys and ignore array levels. `pay_params` itself is
  // renamed, but its value is copied as it is.
  expect(convertKeysToCamelCase(response, { stopPaths: ['data.pay_params'] })).toEqual({
    cartLines: [{ skuId: 1, 'skus|product_type': { unitPrice: '1.0' } }],
    data: [{ payParams: { merchant_id: 'A', 'x|y_z': { a_b: 1 } }, otherParams: { merchantId: 'B' } }],
  });
  expect(convertKeysToCamelCase({ 'skus|product_type_eq': 1 }, { convertPipeKeys: true })).toEqual({
    'skus|productTypeEq': 1,
  });
});

test('converts request keys to snake case, except for keys that are server expressions', () => {
  const day = new Date(0);
  expect(
    convertKeysToSnakeCase({
      __tryDeclineOrder: { orderId: 1 },
      'skus|productType': [{ unitPrice: null }],
      takenAt: day,
    }),
  ).toEqual({
    __tryDeclineOrder: { order_id: 1 },
    'skus|productType': [{ unit_price: null }],
    taken_at: day,
  });
});

test('does not change the prototype of the converted object if a key is "__proto__"', () => {
  // `JSON.parse` creates "__proto__" as an own key, and `Object.fromEntries` keeps it one instead
  // of setting the prototype.
  const tree = convertKeysToSnakeCase(JSON.parse('{"__proto__": {"isAdmin": true}}'));
  expect(tree.is_admin).toBeUndefined();
  expect(Object.getPrototypeOf(tree)).toBe(Object.prototype);
});
