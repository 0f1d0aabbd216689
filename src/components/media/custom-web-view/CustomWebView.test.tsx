import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { logger } from '@/core/logger';
import { device } from '@/platform/device';
import { deviceFake } from '@/platform/device/fake';
import { webViewFake } from '@/platform/web-view/fake';
import CustomWebView, { type CustomWebViewHandle, type CustomWebViewProps } from '.';

jest.useFakeTimers();
beforeEach(() => {
  webViewFake.reset();
  deviceFake.reset();
});

const getPage = () => webViewFake.page!;
const renderWebView = (props: CustomWebViewProps) => {
  render(<CustomWebView {...props} />);
  return webViewFake.page?.source;
};

test('opens only web URLs and bundled pages', () => {
  const onError = jest.fn();
  const warnSpy = jest.spyOn(logger, 'warn').mockImplementation(() => {});
  expect(renderWebView({ source: 'https://shop.test/a' })).toEqual({ uri: 'https://shop.test/a' });
  const sourceWithHeaders = { uri: 'http://shop.test', headers: { a: 'b' } };
  expect(renderWebView({ source: sourceWithHeaders })).toEqual(sourceWithHeaders);

  const source = { path: 'coupons"', params: { id: 5, locale: 'x' } };
  expect(renderWebView({ source })).toEqual({ uri: 'Web.bundle/index.html' });
  const bundleUrl = './0.29.9/index.html?locale=x&id=5#coupons"';
  expect(getPage().script).toContain(`link.href = ${JSON.stringify(bundleUrl)}`);
  device.os = 'android';
  expect(renderWebView({ source })).toEqual({ uri: `file:///android_asset/Web.bundle/${bundleUrl}` });

  webViewFake.reset();
  for (const uri of ['javascript:alert(1)', 'Web.bundle/index.html', 'file:///etc/hosts']) {
    expect(renderWebView({ source: { uri }, onError })).toBeUndefined();
  }
  device.os = 'web';
  expect(renderWebView({ source, onError })).toBeUndefined();
  // An empty URL means that the URL is still loading, so it is not reported as an error.
  expect(renderWebView({ source: { uri: '' }, onError })).toBeUndefined();
  expect([onError.mock.calls.length, warnSpy.mock.calls.length]).toEqual([4, 4]);
  expect([renderWebView({ source: '' }), renderWebView({ source: {} as never }), renderWebView({})]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});

test('reloads an HTML source up to three times if it does not finish loading', () => {
  const html = `<iframe width="560" height="315" src="v"></iframe>${'<img src="a">'.repeat(10)}`;
  const onLoad = jest.fn();
  const onLoadHandlers = new Set<unknown>();
  const advanceTime = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  const { unmount } = render(
    <CustomWebView source={{ html }} enableYoutubeVideoOptimization onLoad={onLoad} />,
  );
  expect(getPage().source).toMatchObject({ html: expect.stringContaining('<iframe width="100%" src="v">') });
  for (let second = 0; second < 40; second += 1) {
    onLoadHandlers.add(getPage().onLoad);
    advanceTime(1000);
  }
  expect(onLoadHandlers.size).toBe(4);
  unmount();

  render(<CustomWebView source={{ html: 'a' }} webViewHtmlRerenderIntervalDelay="500" onLoad={onLoad} />);
  const initialOnLoad = getPage().onLoad;
  act(() => initialOnLoad?.());
  advanceTime(5000);
  expect([getPage().onLoad === initialOnLoad, onLoad.mock.calls.length]).toEqual([true, 1]);
});

test("passes the page's JSON messages to `onMessage`, and logs errors that the callback throws", () => {
  const logErrorSpy = jest.spyOn(logger, 'error').mockImplementation(() => {});
  const dismissKeyboardSpy = jest.spyOn(Keyboard, 'dismiss');
  const onMessage = jest.fn((event: { nativeEvent: { data: string } }) => {
    if (event.nativeEvent.data === '0') throw new Error('owner');
  });
  renderWebView({ source: 'https://shop.test', onMessage });
  for (const text of ['word', 'null', '{"type":"keyboard_dismiss"}', '420', '0']) getPage().onMessage?.(text);
  expect(onMessage.mock.calls).toEqual([
    [{ nativeEvent: { data: '420' } }],
    [{ nativeEvent: { data: '0' } }],
  ]);
  expect([dismissKeyboardSpy.mock.calls.length, logErrorSpy.mock.calls.length]).toEqual([1, 1]);
});

test("forwards the page's `window.postMessage` calls to the app", () => {
  renderWebView({ source: 'https://shop.test' });
  const originalPostMessage = jest.fn();
  const postToApp = jest.fn();
  const window = { postMessage: originalPostMessage, ReactNativeWebView: { postMessage: postToApp } };
  for (const _ of ['loaded', 'loaded once more']) new Function('window', getPage().script!)(window);
  window.postMessage('go on', '*');
  const step = { step: 2 };
  window.postMessage(step);
  expect(originalPostMessage.mock.calls).toEqual([
    ['go on', '*'],
    [step, '*'],
  ]);
  // Messages must be converted to strings, because `ReactNativeWebView.postMessage` throws for other values
  // on Android.
  expect(postToApp.mock.calls).toEqual([['go on'], [expect.any(String)]]);
});

test('forwards ref method calls to the page, and ignores empty style values', () => {
  const ref = createRef<CustomWebViewHandle>();
  renderWebView({ ref, source: 'https://shop.test', style: { opacity: 0, height: 50 } });
  expect(StyleSheet.flatten(getPage().style)).toMatchObject({
    opacity: 0.99,
    height: 50,
    position: 'absolute',
  });
  ref.current?.postMessage({ a: 1 });
  ref.current?.goBack();
  expect(webViewFake.commands).toEqual([{ a: 1 }, 'goBack']);
});
