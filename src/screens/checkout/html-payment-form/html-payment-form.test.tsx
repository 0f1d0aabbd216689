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
const page = () => webViewFake.page!;

beforeEach(() => {
  for (const fake of [alertFake, deviceFake, linksFake, webViewFake]) fake.reset();
});

describe('a page that hands over to a wallet', () => {
  const request = (url: string) => act(async () => void expect(page().onRequest?.({ url })).toBe(false));

  test.each([
    ['alipayhk://pay?a=1', 'alipayhk://pay?a=1'],
    [
      'intent://pay?a=1#Intent;scheme=alipays;package=any;S.browser_fallback_url=https%3A%2F%2Fa.example;end',
      'alipays://pay?a=1',
    ],
    ['hsbcpaymepay://pay', 'hsbcpaymepay://pay'],
  ])('with %s opens it', async (url, opened) => {
    device.os = 'android';
    const { shouldStartLoadWithRequest } = PaymePaymentModule;
    await renderScreen('HtmlPaymentForm', {
      paymentUrl,
      paymentUrlMethod: 'get',
      shouldStartLoadWithRequest,
    });
    await request(url);
    expect([linksFake.opened, alertFake.shown]).toEqual([[opened], []]);
  });

  test('says once that the wallet is missing, unless the gateway has a page for that', async () => {
    linksFake.missing = ['alipayhk'];
    const { getParams } = await renderScreen('HtmlPaymentForm', { paymentUrl, paymentUrlMethod: 'get' });
    act(() => void page().onRequest?.({ url: `${paymentUrl}/pay` }));
    expect(getParams().headerLeftOnPress).toBeNull();
    await request('alipayhk://pay');
    expect(getParams().headerLeftOnPress).not.toBeNull();
    await request('alipayhk://pay');
    expect(alertFake.shown).toEqual([
      expect.objectContaining({ message: expect.stringContaining('not installed') }),
    ]);

    const intent = (scheme: string, instead: string) =>
      `intent://pay#Intent;scheme=${scheme};S.browser_fallback_url=${encodeURIComponent(instead)};end`;
    await request(intent('file', 'javascript:alert(1)'));
    expect(page().source).toEqual({ uri: paymentUrl });
    await request(intent('alipayhk', 'https://wallet.example/get?a=1&b=2'));
    expect(page().source).toEqual({ uri: 'https://wallet.example/get?a=1&b=2' });
    expect([linksFake.opened, alertFake.shown.length]).toEqual([[], 1]);
  });
});

test('tells errors of web pages, and none of a wallet that a slow phone has tried to load as one', async () => {
  await renderScreen('HtmlPaymentForm', { paymentUrl, paymentUrlMethod: 'get' });
  // `RNCWebViewClient.java` loads a URL for which the application gives no answer within 250 ms.
  act(() => page().onError?.({ url: 'alipayhk://pay', description: 'net::ERR_UNKNOWN_URL_SCHEME' }));
  act(() => page().onError?.({ url: paymentUrl, description: 'net::ERR_TIMED_OUT' }));
  expect(alertFake.shown.map(({ message }) => message)).toEqual(['net::ERR_TIMED_OUT']);
});

test('an empty window does not take the place of a page that has loaded', async () => {
  await renderScreen('HtmlPaymentForm', { paymentUrl, paymentUrlMethod: 'get' });
  const ask = (mainUrl?: string) => page().onRequest?.({ url: 'about:blank', mainUrl });
  act(() => void expect(ask()).toBe(true));
  act(() => page().onLoadEnd?.());
  expect([ask(), ask('about:blank')]).toEqual([false, false]);
  // A frame inside the page.
  act(() => void expect(ask(paymentUrl)).toBe(true));
});

test('a posted page that the system has ended is not posted again, and back still works', async () => {
  const { navigator, getParams } = await renderScreen('HtmlPaymentForm', { paymentUrl });
  act(() => void page().onRequest?.({ url: `${paymentUrl}/pay` }));
  expect(getParams().headerLeftOnPress).toBeNull();
  act(() => page().onGone?.());
  expect(screen.UNSAFE_queryByType(WebView)).toBeNull();
  screen.getByText(/Payment is processing/);
  await act(async () => getParams().headerLeftOnPress?.());
  expect(navigator.back).toHaveBeenCalledTimes(1);
});

test('whoever views the order after a minute finds it as what has been bought', async () => {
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
