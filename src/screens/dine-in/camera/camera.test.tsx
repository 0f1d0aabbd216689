/*
 * Runs the camera screen against a fake scanner and a test shop, from the scanned text to the
 * alert or navigation that follows. Further tests cover what may be logged and reported, and when
 * camera access is requested again. The fakes hold the state that the tests set and inspect, so
 * they change it inside `act` when the mounted screen has to react.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { SystemSettingService } from '@/core/settings';
import { renderInRoute } from '@/navigation/render-screen';
import { findButton, pressButton, setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';
import { appStateFake } from '@/platform/app-state/fake';
import { reportingFake } from '@/platform/reporting/fake';
import { scannerFake } from '@/platform/scanner/fake';
import { CameraScreen } from '.';

// Adds a Rollbar token to the config for the test that inspects the sent reports. The nested
// spread keeps all other settings.
jest.mock('@/core/config', () => {
  const actual = jest.requireActual('@/core/config');
  return { ...actual, __CONF__: { ...actual.__CONF__, ROLLBAR_CLIENT_ACCESS_TOKEN: 'abc' } };
});

const shop = setupTestShop();
/**
 * Silences the debug log and records its calls for the privacy check below.
 */
const debugMock = jest.spyOn(console, 'debug').mockImplementation();
// Tests change whether the camera is allowed and count the requests, so the fake has to start
// afresh.
afterEach(scannerFake.reset);

/**
 * Renders the screen and scans one text. Waiting for 'Cancel' lets the access request finish;
 * until then there is only a spinner and no scanner to receive the code.
 */
async function renderAndScan(text: string, scanNotRecognizedAction?: string) {
  const route = renderInRoute(<CameraScreen />, 'CameraModal', { scanNotRecognizedAction });
  await findButton('Cancel');
  act(() => scannerFake.scan(text));
  return route;
}

/**
 * Waits until the latest alert matches and presses one of its buttons, the first by default. A
 * string only has to occur somewhere in the message.
 */
async function pressAlertButton(message: string | RegExp, buttonIndex = 0) {
  await waitFor(() => expect(alertFake.alerts.at(-1)?.message).toMatch(message));
  act(() => alertFake.alerts.at(-1)?.buttons?.[buttonIndex]?.onPress?.());
}

test.each([
  ['an unknown barcode', '2000000000046', 'Product not found'],
  ['a link to an unknown item', 'https://x.example/i/NONE', 'Scan error'],
  ['a link to an empty shopping list', 'https://x.example/sl/kiosk-empty', 'Scan error'],
  ['text that is neither a barcode nor a link', 'some words', 'QR code not recognised'],
])('rejects %s, and pauses scanning until the customer taps to scan again', async (_title, text, message) => {
  // The action is deliberately not 'assign_order', which would send unrecognised text to the next
  // screen instead of an alert.
  const { navigator } = await renderAndScan(text, 'somethingElse');
  await pressAlertButton(message);
  await findButton('Tap to Scan Again');
  // A missing handler is how the view pauses scanning, and its return after the tap shows that
  // scanning has resumed.
  expect(scannerFake.onCode).toBeUndefined();
  await pressButton('Tap to Scan Again');
  expect(scannerFake.onCode).toBeDefined();
  expect(navigator.back).not.toHaveBeenCalled();
});

test('shows a network error instead of "Product not found" if the server does not respond', async () => {
  // The barcode belongs to a product that exists, as the next test shows, so the dropped request
  // alone causes the alert.
  await shop.setRules({ path: 'skus/by_upc_code/*', drop: true });
  await renderAndScan('2000000000015');
  await pressAlertButton(/network|connect/i);
});

test.each(['2000000000015', 'https://x.example/i/LV-0001'])(
  'opens the product for the scanned code %s',
  async (text) => {
    const { navigator } = await renderAndScan(text);
    await waitFor(() => expect(navigator.back).toHaveBeenCalled());
    // The ids depend on the shop's data, so only their type is checked.
    const product = { productId: expect.any(Number), colorOptionId: expect.any(Number) };
    expect(navigator.push).toHaveBeenCalledWith('ProductDetail', product);
  },
);

test('passes the scanned text on to the next screen, but reports only the type and the screen', async () => {
  SystemSettingService.register({
    systemSettings: [{ name: 'theme.mobile.config', value: { verboseErrorLogging: true } }],
  });
  const tableLink = 'https://x.example/ot/v/?t=stc&u=K01-05';
  const { navigator } = await renderAndScan(tableLink, 'assign_order');
  // The navigator is a mock, so the camera stays mounted after the first scan and has to be reset
  // before the second.
  await pressButton('Tap to Scan Again');
  act(() => scannerFake.scan('receipt 77'));
  // Comparing the whole list of calls also rules out extra navigation. The table link opens its
  // own route, while the plain text reaches AssignOrderModal because of the 'assign_order' action.
  expect(navigator.navigate.mock.calls).toEqual([
    ['OpenTableModal', { t: 'stc', u: 'K01-05', inAppCameraScanData: tableLink }],
    ['AssignOrderModal', { data: 'receipt 77' }],
  ]);
  // Proves that something was logged. Without this, the last check would also pass on an empty
  // log.
  expect(JSON.stringify(debugMock.mock.calls)).toMatch(/has been scanned/);
  expect(reportingFake.sentReports).toMatchObject([
    { data: { error: { message: { kind: 'link', routeName: 'OpenTableModal' } } } },
    { data: { error: { message: { kind: 'unknown' } } } },
  ]);
  // Looks for parts of both scanned texts: the table from the link, and the word from 'receipt
  // 77'.
  expect(JSON.stringify([debugMock.mock.calls, reportingFake.sentReports])).not.toMatch(/K01-05|receipt/);
});

test('requests camera access again when the screen regains focus', async () => {
  scannerFake.isCameraAllowed = false;
  const { blur, focus } = renderInRoute(<CameraScreen />, 'CameraModal');
  await screen.findByText('No Camera Access');
  scannerFake.isCameraAllowed = true;
  // Stands for opening another screen and coming back. The new request on focus finds the camera
  // allowed.
  blur();
  focus();
  await screen.findByRole('heading', { name: 'Scan' });
});

test('requests camera access again when the customer returns from the settings, but not on every return', async () => {
  // Sends the app to the background and back. The async `act` lets a resulting access request
  // settle.
  const returnToApp = () =>
    act(async () => {
      appStateFake.set('background');
      appStateFake.set('active');
    });
  scannerFake.isCameraAllowed = false;
  renderInRoute(<CameraScreen />, 'CameraModal');
  await findButton('Go to Settings');
  await returnToApp();
  // Still just the request from the first focus, since nobody has opened the settings yet.
  expect(scannerFake.requestCount).toBe(1);

  await pressButton('Go to Settings');
  scannerFake.isCameraAllowed = true;
  await returnToApp();
  await screen.findByRole('heading', { name: 'Scan' });
  // No visit to the settings precedes this return, so the count stays at 2: one request on focus
  // and one after the settings.
  await returnToApp();
  expect(scannerFake.requestCount).toBe(2);
});
