/*
 * Feeds sample texts to `readCode` and checks the kind of target and its values, from barcodes
 * through shop URLs to deep links. Text that fits none of these has to come back as 'unknown'
 * rather than throw.
 */
import { readCode } from './read-code';

const shop = 'https://shop.lanvoy.example';

// Rows list only the properties that matter, since `toMatchObject` ignores the others. Pairs of
// rows mark the borders: '/i/' against '/I/', a slug against a numeric id, and a kiosk name in the
// path against one in the query.
test.each<[string, object]>([
  ['2000000000015', { kind: 'upc' }],
  ['12345678', { kind: 'upc' }],
  ['2000000000016', { kind: 'unknown' }],
  [`${shop}/i/LV-0001`, { kind: 'item', ref: 'LV-0001' }],
  [`${shop}/I/LV-0001`, { kind: 'unknown' }],
  [`${shop}/en-HK/pages/about?utm_source=poster`, { kind: 'page', page: { slug: 'about' } }],
  [`${shop}/en-HK/pages/12`, { kind: 'page', page: { id: '12' } }],
  ['zorvik://pages/by_id/12', { kind: 'page', page: { id: '12' } }],
  [`${shop}/sl/kiosk-demo`, { kind: 'kiosk', slugName: 'kiosk-demo' }],
  [`${shop}/sl/?s=kiosk-demo&lang=en`, { kind: 'kiosk', slugName: 'kiosk-demo' }],
  [
    `${shop}/plp/?product_group_code_eq=new-in`,
    { kind: 'productList', filters: { productGroupCode: 'new-in' } },
  ],
  [
    `${shop}/plp/brand_code_eq=b`,
    { kind: 'productList', query: 'brand_code_eq=b', filters: { brandCode: 'b' } },
  ],
  [`${shop}/ot/v/?t=stc&u=K01-05`, { routeName: 'OpenTableModal', params: { t: 'stc', u: 'K01-05' } }],
  [`${shop}/cart/ab-12`, { routeName: 'OpenTableModal', params: { cartId: 'ab-12' } }],
  [`${shop}/or/OR-READY`, { routeName: 'AssignOrderModal', params: { referenceNumber: 'OR-READY' } }],
  [`${shop}/order_method/takeAway`, { routeName: 'OrderMethodModal', params: { code: 'takeAway' } }],
  ['some words', { kind: 'unknown' }],
])('%s', (text, meaning) => expect(readCode(text)).toMatchObject(meaning));

// The order link itself is still recognised, as the table above shows; only this param has to be
// dropped.
test('a code cannot skip the confirmation of a claim', () => {
  expect(readCode(`${shop}/or/OR-READY?skipConfirmation=true`)).not.toHaveProperty('params.skipConfirmation');
});
