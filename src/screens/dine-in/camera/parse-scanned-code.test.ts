/*
 * Checks which target each form of scanned text leads to: barcodes, the shop's own URLs, deep
 * links and unknown text. The second test covers a param that a scanned link must not set.
 */
import { parseScannedCode } from './parse-scanned-code';

const shopUrl = 'https://shop.lanvoy.example';

// `toMatchObject` compares only the listed properties, so the deep-link rows can leave out `kind`.
// The 13-digit codes differ in their check digit: 2 × 1 + 1 × 3 = 5 needs another 5 to reach 10,
// so the one ending in 5 is valid and the one ending in 6 is not.
test.each<[string, object]>([
  ['2000000000015', { kind: 'upc' }],
  ['12345678', { kind: 'upc' }],
  ['2000000000016', { kind: 'unknown' }],
  [`${shopUrl}/i/LV-0001`, { kind: 'item', ref: 'LV-0001' }],
  [`${shopUrl}/i/LV-0001\r\n`, { kind: 'item', ref: 'LV-0001' }],
  [`${shopUrl}/I/LV-0001`, { kind: 'unknown' }],
  [`${shopUrl}/en-HK/pages/about?utm_source=poster`, { kind: 'page', page: { slug: 'about' } }],
  [`${shopUrl}/en-HK/pages/12`, { kind: 'page', page: { id: '12' } }],
  [`${shopUrl}/en-HK/pages/12\n`, { kind: 'page', page: { id: '12' } }],
  ['zorvik://pages/by_id/12', { kind: 'page', page: { id: '12' } }],
  [`${shopUrl}/sl/kiosk-demo`, { kind: 'kiosk', slugName: 'kiosk-demo' }],
  [`${shopUrl}/sl/?s=kiosk-demo&lang=en`, { kind: 'kiosk', slugName: 'kiosk-demo' }],
  [
    `${shopUrl}/plp/?product_group_code_eq=new-in`,
    { kind: 'productList', filters: { productGroupCode: 'new-in' } },
  ],
  [
    `${shopUrl}/plp/brand_code_eq=b`,
    { kind: 'productList', query: 'brand_code_eq=b', filters: { brandCode: 'b' } },
  ],
  [`${shopUrl}/ot/v/?t=stc&u=K01-05`, { routeName: 'OpenTableModal', params: { t: 'stc', u: 'K01-05' } }],
  [`${shopUrl}/cart/ab-12`, { routeName: 'OpenTableModal', params: { cartId: 'ab-12' } }],
  [`${shopUrl}/or/OR-READY`, { routeName: 'AssignOrderModal', params: { referenceNumber: 'OR-READY' } }],
  [`${shopUrl}/order_method/takeAway`, { routeName: 'OrderMethodModal', params: { code: 'takeAway' } }],
  ['some words', { kind: 'unknown' }],
])('determines the target of the scanned code %s', (text, expectedTarget) =>
  expect(parseScannedCode(text)).toMatchObject(expectedTarget),
);

// With that param, scanning a printed code would assign the order without asking the customer.
test('ignores skipConfirmation in a scanned order link', () => {
  expect(parseScannedCode(`${shopUrl}/or/OR-READY?skipConfirmation=true`)).not.toHaveProperty(
    'params.skipConfirmation',
  );
});
