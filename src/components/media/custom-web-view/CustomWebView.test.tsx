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

const page = () => webViewFake.page!;
const show = (props: CustomWebViewProps) => {
  render(<CustomWebView {...props} />);
  return webViewFake.page?.source;
};

test('only web URLs open, and pages of the bundle by their path', () => {
  const onError = jest.fn();
  const warn = jest.spyOn(logger, 'warn').mockImplementation(() => {});
  expect(show({ source: 'https://shop.test/a' })).toEqual({ uri: 'https://shop.test/a' });
  const withHeaders = { uri: 'http://shop.test', headers: { a: 'b' } };
  expect(show({ source: withHeaders })).toEqual(withHeaders);

  const source = { path: 'coupons"', params: { id: 5, locale: 'x' } };
  expect(show({ source })).toEqual({ uri: 'Web.bundle/index.html' });
  const address = './0.29.9/index.html?locale=x&id=5#coupons"';
  expect(page().script).toContain(`link.href = ${JSON.stringify(address)}`);
  device.os = 'android';
  expect(show({ source })).toEqual({ uri: `file:///android_asset/Web.bundle/${address}` });

  webViewFake.reset();
  for (const uri of ['javascript:alert(1)', 'Web.bundle/index.html', 'file:///etc/hosts']) {
    expect(show({ source: { uri }, onError })).toBeUndefined();
  }
  device.os = 'web';
  expect(show({ source, onError })).toBeUndefined();
  // A URL that is not known yet is no failure.
  expect(show({ source: { uri: '' }, onError })).toBeUndefined();
  expect([onError.mock.calls.length, warn.mock.calls.length]).toEqual([4, 4]);
  expect([show({ source: '' }), show({ source: {} as never }), show({})]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});

test('an HTML text that does not finish loading starts anew three times at most', () => {
  const html = `<iframe width="560" height="315" src="v"></iframe>${'<img src="a">'.repeat(10)}`;
  const onLoad = jest.fn();
  const starts = new Set<unknown>();
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  const { unmount } = render(
    <CustomWebView source={{ html }} enableYoutubeVideoOptimization onLoad={onLoad} />,
  );
  expect(page().source).toMatchObject({ html: expect.stringContaining('<iframe width="100%" src="v">') });
  for (let second = 0; second < 40; second += 1) {
    starts.add(page().onLoad);
    wait(1000);
  }
  expect(starts.size).toBe(4);
  unmount();

  render(<CustomWebView source={{ html: 'a' }} webViewHtmlRerenderIntervalDelay="500" onLoad={onLoad} />);
  const first = page().onLoad;
  act(() => first?.());
  wait(5000);
  expect([page().onLoad === first, onLoad.mock.calls.length]).toEqual([true, 1]);
});

test('a message is JSON, and what its owner throws is logged', () => {
  const error = jest.spyOn(logger, 'error').mockImplementation(() => {});
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  const onMessage = jest.fn((event: { nativeEvent: { data: string } }) => {
    if (event.nativeEvent.data === '0') throw new Error('owner');
  });
  show({ source: 'https://shop.test', onMessage });
  for (const text of ['word', 'null', '{"type":"keyboard_dismiss"}', '420', '0']) page().onMessage?.(text);
  expect(onMessage.mock.calls).toEqual([
    [{ nativeEvent: { data: '420' } }],
    [{ nativeEvent: { data: '0' } }],
  ]);
  expect([dismiss.mock.calls.length, error.mock.calls.length]).toEqual([1, 1]);
});

test('a message that a page sends itself reaches the page too', () => {
  show({ source: 'https://shop.test' });
  const ownPost = jest.fn();
  const toApplication = jest.fn();
  const window = { postMessage: ownPost, ReactNativeWebView: { postMessage: toApplication } };
  for (const _ of ['loaded', 'loaded once more']) new Function('window', page().script!)(window);
  window.postMessage('go on', '*');
  const step = { step: 2 };
  window.postMessage(step);
  expect(ownPost.mock.calls).toEqual([
    ['go on', '*'],
    [step, '*'],
  ]);
  // Android's throws at anything but a text.
  expect(toApplication.mock.calls).toEqual([['go on'], [expect.any(String)]]);
});

test('the owner moves the page, and lays over its style what has a value', () => {
  const ref = createRef<CustomWebViewHandle>();
  show({ ref, source: 'https://shop.test', style: { opacity: 0, height: 50 } });
  expect(StyleSheet.flatten(page().style)).toMatchObject({ opacity: 0.99, height: 50, position: 'absolute' });
  ref.current?.postMessage({ a: 1 });
  ref.current?.goBack();
  expect(webViewFake.sent).toEqual([{ a: 1 }, 'goBack']);
});
