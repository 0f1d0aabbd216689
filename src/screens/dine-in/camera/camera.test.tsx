import { act, screen, waitFor } from '@testing-library/react-native';
import { renderInRoute } from '@/navigation/render-screen';
import { findButton, pressButton, setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';
import { scannerFake } from '@/platform/scanner/fake';
import { CameraScreen } from '.';

const shop = setupTestShop();
const debug = jest.spyOn(console, 'debug').mockImplementation();
afterEach(scannerFake.reset);

async function scan(text: string, scanNotRecognizedAction?: string) {
  const route = renderInRoute(<CameraScreen />, 'CameraModal', { scanNotRecognizedAction });
  await findButton('Cancel');
  act(() => scannerFake.scan(text));
  return route;
}

async function answer(message: string | RegExp, button = 0) {
  await waitFor(() => expect(alertFake.shown.at(-1)?.message).toMatch(message));
  act(() => alertFake.shown.at(-1)?.buttons?.[button]?.onPress?.());
}

test.each([
  ['2000000000046', 'Product not found'],
  ['https://x.example/i/NONE', 'Scan error'],
  ['https://x.example/sl/kiosk-empty', 'Scan error'],
  ['some words', 'QR code not recognised'],
])('%s is refused, and the scanner stays paused until it is reset', async (text, message) => {
  const { navigator } = await scan(text, 'somethingElse');
  await answer(message);
  await findButton('Tap to Scan Again');
  expect(scannerFake.onCode).toBeUndefined();
  await pressButton('Tap to Scan Again');
  expect(scannerFake.onCode).toBeDefined();
  expect(navigator.back).not.toHaveBeenCalled();
});

test('a barcode without a reply is not called unknown', async () => {
  await shop.setRules({ path: 'skus/by_upc_code/*', drop: true });
  await scan('2000000000015');
  await answer(/network|connect/i);
});

test.each(['2000000000015', 'https://x.example/i/LV-0001'])('%s opens its product', async (text) => {
  const { navigator } = await scan(text);
  await waitFor(() => expect(navigator.back).toHaveBeenCalled());
  const product = { productId: expect.any(Number), colorOptionId: expect.any(Number) };
  expect(navigator.push).toHaveBeenCalledWith('ProductDetail', product);
});

test('the scanned text travels on, also into the claim of what nothing recognises', async () => {
  const table = 'https://x.example/ot/v/?t=stc&u=K01-05';
  const { navigator } = await scan(table, 'assign_order');
  await pressButton('Tap to Scan Again');
  act(() => scannerFake.scan('receipt 77'));
  expect(navigator.navigate.mock.calls).toEqual([
    ['OpenTableModal', { t: 'stc', u: 'K01-05', inAppCameraScanData: table }],
    ['AssignOrderModal', { data: 'receipt 77' }],
  ]);
  expect(JSON.stringify(debug.mock.calls)).toMatch(/has been scanned/);
  expect(JSON.stringify(debug.mock.calls)).not.toMatch(/K01-05|receipt/);
});

test('a refused permission is asked for again at the next focus', async () => {
  scannerFake.isAllowed = false;
  const { blur, focus } = renderInRoute(<CameraScreen />, 'CameraModal');
  await screen.findByText('No Camera Access');
  scannerFake.isAllowed = true;
  blur();
  focus();
  await screen.findByRole('heading', { name: 'Scan' });
});
