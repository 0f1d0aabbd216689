import { act, fireEvent, screen } from '@testing-library/react-native';
import { logger } from '@/core/logger';
import { renderScreen } from '@/navigation/render-screen';
import { alertFake } from '@/platform/alert/fake';
import { device } from '@/platform/device';
import { deviceFake } from '@/platform/device/fake';
import { linksFake } from '@/platform/links/fake';
import { WebView } from '@/platform/web-view';
import { webViewFake } from '@/platform/web-view/fake';
import { PaymePaymentModule } from '@/services/payment/modules/web-wallets';

jest.spyOn(logger, 'warn').mockImplementation(() => {});

const paymentUrl = 'https://pay.example/start';
const getPage = () => webViewFake.page!;

beforeEach(() => {
  for (const fake of [alertFake, deviceFake, linksFake, webViewFake]) fake.reset();
});

describe('opening wallet apps', () => {
  const openWalletUrl = (url: string) =>
    act(async () => void expect(getPage().onRequest?.({ url })).toBe(false));

  test.each([
    ['opens a wallet URL in the wallet app', 'alipayhk://pay?a=1', 'alipayhk://pay?a=1'],
    [
      'opens the app named in an Android intent URL',
      'intent://pay?a=1#Intent;scheme=alipays;package=any;S.browser_fallback_url=https%3A%2F%2Fa.example;end',
      'alipays://pay?a=1',
    ],
    ['opens the PayMe app', 'hsbcpaymepay://pay', 'hsbcpaymepay://pay'],
  ])('%s', async (_title, url, openedUrl) => {
    device.os = 'android';
    const { shouldStartLoadWithRequest } = PaymePaymentModule;
    await renderScreen('HtmlPaymentForm', {
      paymentUrl,
      paymentUrlMethod: 'get',
      shouldStartLoadWithRequest,
    });
    await openWalletUrl(url);
    expect([linksFake.openedTargets, alertFake.alerts]).toEqual([[openedUrl], []]);
  });

  test('shows a single alert if the wallet app is missing and there is no fallback page', async () => {
    linksFake.unsupportedSchemes = ['alipayhk'];
    const { getParams } = await renderScreen('HtmlPaymentForm', { paymentUrl, paymentUrlMethod: 'get' });
    act(() => void getPage().onRequest?.({ url: `${paymentUrl}/pay` }));
    expect(getParams().headerLeftOnPress).toBeNull();
    await openWalletUrl('alipayhk://pay');
    expect(getParams().headerLeftOnPress).not.toBeNull();
    await openWalletUrl('alipayhk://pay');
    expect(alertFake.alerts).toEqual([
      expect.objectContaining({ message: expect.stringContaining('not installed') }),
    ]);

    const createIntentUrl = (scheme: string, fallbackUrl: string) =>
      `intent://pay#Intent;scheme=${scheme};S.browser_fallback_url=${encodeURIComponent(fallbackUrl)};end`;
    await openWalletUrl(createIntentUrl('file', 'javascript:alert(1)'));
    expect(getPage().source).toEqual({ uri: paymentUrl });
    await openWalletUrl(createIntentUrl('alipayhk', 'https://wallet.example/get?a=1&b=2'));
    expect(getPage().source).toEqual({ uri: 'https://wallet.example/get?a=1&b=2' });
    expect([linksFake.openedTargets, alertFake.alerts.length]).toEqual([[], 1]);
  });
});

test('shows an alert for page errors, but not for wallet URLs that the web view failed to load', async () => {
  await renderScreen('HtmlPaymentForm', { paymentUrl, paymentUrlMethod: 'get' });
  // If the app takes longer than 250 ms to block a URL, react-native-webview tries to load it on Android.
  act(() => getPage().onError?.({ url: 'alipayhk://pay', description: 'net::ERR_UNKNOWN_URL_SCHEME' }));
  act(() => getPage().onError?.({ url: paymentUrl, description: 'net::ERR_TIMED_OUT' }));
  expect(alertFake.alerts.map(({ message }) => message)).toEqual(['net::ERR_TIMED_OUT']);
});

test('blocks empty pop-ups, which would replace the payment page', async () => {
  await renderScreen('HtmlPaymentForm', { paymentUrl, paymentUrlMethod: 'get' });
  const requestEmptyPage = (mainUrl?: string) => getPage().onRequest?.({ url: 'about:blank', mainUrl });
  act(() => void expect(requestEmptyPage()).toBe(true));
  act(() => getPage().onLoadEnd?.());
  expect([requestEmptyPage(), requestEmptyPage('about:blank')]).toEqual([false, false]);
  // Empty iframes are still allowed.
  act(() => void expect(requestEmptyPage(paymentUrl)).toBe(true));
});

test('does not reload a payment page that was opened with POST if the system terminates the web view', async () => {
  const { navigator, getParams } = await renderScreen('HtmlPaymentForm', { paymentUrl });
  act(() => void getPage().onRequest?.({ url: `${paymentUrl}/pay` }));
  expect(getParams().headerLeftOnPress).toBeNull();
  act(() => getPage().onPageTerminated?.());
  expect(screen.UNSAFE_queryByType(WebView)).toBeNull();
  screen.getByText(/Payment is processing/);
  await act(async () => getParams().headerLeftOnPress?.());
  expect(navigator.back).toHaveBeenCalledTimes(1);
});

test('opens the pending order with its checkout type when the customer presses "View Order"', async () => {
  jest.useFakeTimers();
  const order = { id: 5 };
  const { navigator } = await renderScreen('HtmlPaymentForm', {
    paymentUrl,
    order,
    checkoutType: 'membership',
  });
  act(() => jest.advanceTimersByTime(60_000));
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: 'View Order' })));
  expect(navigator.navigate).toHaveBeenCalledWith(
    'OrderDetail',
    expect.objectContaining({ orderId: 5, checkoutType: 'membership' }),
  );
  jest.useRealTimers();
});
