import { act, fireEvent, screen } from '@testing-library/react-native';
import { logger } from '@/core/logger';
import { SystemSettingService } from '@/core/settings';
import { renderScreen } from '@/navigation/render-screen';
import { device } from '@/platform/device';
import { deviceFake } from '@/platform/device/fake';
import { linksFake } from '@/platform/links/fake';
import { webViewFake } from '@/platform/web-view/fake';

jest.useFakeTimers();
jest.spyOn(logger, 'warn').mockImplementation(() => {});

const start = 'https://shop.example/en-HK/articles/größe';
const product = 'https://shop.example/en-HK/product/7';
const push = jest.fn();
let published: () => any;

const page = () => webViewFake.page!;
const ask = (url: string, mainUrl?: string) => page().onRequest!({ url, mainUrl });

beforeEach(async () => {
  jest.clearAllMocks();
  webViewFake.reset();
  linksFake.reset();
  SystemSettingService.register({
    systemSettings: [{ name: 'frontend.site_url', value: 'https://shop.example' }],
  });
  published = (await renderScreen('BrowserHome', { pageUrl: start }, { push })).getParams;
});

it('opens on a screen what has one, and all other pages itself', () => {
  expect(ask(encodeURI(start))).toBe(true);
  expect(ask('https://shop.example/en-HK/terms')).toBe(true);
  expect(ask('https://other.example/en-HK/product/7')).toBe(true);
  expect(ask(product, start)).toBe(true);
  expect(push).not.toHaveBeenCalled();

  expect(ask(product)).toBe(false);
  expect(push.mock.calls).toEqual([['ProductDetail', { productId: '7' }]]);
  ask('https://shop.example/en-HK/account/profile');
  expect(push).toHaveBeenLastCalledWith('LoginRegisterModal', {
    attemptedPathAndParams: { routeName: 'Profile', params: {} },
  });
});

it('examines every address, and opens a repeated one once', () => {
  expect([ask('about:blank'), ask('https://shop.example/en-HK/terms')]).toEqual([false, true]);
  expect([ask(product), ask(product), ask(product.replace('7', '8'))]).toEqual([false, false, false]);
  expect(push).toHaveBeenCalledTimes(2);
  jest.advanceTimersByTime(400);
  ask(product.replace('7', '8'));
  expect(push).toHaveBeenCalledTimes(3);
});

it('hands addresses of other applications to the device, and none that could do harm', async () => {
  for (const url of ['tel:+85212345678', 'javascript:alert(1)', 'file:///etc/hosts']) {
    expect(ask(url)).toBe(false);
  }
  await act(async () => {});
  expect(linksFake.opened).toEqual(['tel:+85212345678']);
});

it('loads by https what was typed with http, and asks a site that leads back from there only once', async () => {
  await renderScreen('BrowserHome', { pageUrl: 'http://other.example/' }, { push });
  expect(page().source).toEqual({ uri: 'https://other.example/' });
  expect(page().onRequest!({ url: 'http://other.example/', isUnprompted: true })).toBe(true);
  // Many servers add the missing slash by way of http.
  const folder = 'http://other.example/folder/';
  act(() => void ask(folder.slice(0, -1)));
  act(() => void expect(page().onRequest!({ url: folder, isUnprompted: true })).toBe(false));
  expect(page().source).toEqual({ uri: 'https://other.example/folder/' });
  expect(page().onRequest!({ url: folder, isUnprompted: true })).toBe(true);

  for (const url of ['http://third.example/a', 'http://third.example/b', 'http://third.example/a']) {
    act(() => void expect(ask(url)).toBe(false));
    expect(page().source).toEqual({ uri: url.replace('http', 'https') });
  }
  // Android's web view shows no PDF.
  device.os = 'android';
  await act(async () => void expect(ask('https://other.example/terms.pdf?v=2')).toBe(false));
  deviceFake.reset();
  expect(ask('https://other.example/terms.pdf?v=2')).toBe(true);
  expect(linksFake.opened).toEqual(['https://other.example/terms.pdf?v=2']);
});

it('offers its header what moves the page and opens it outside', async () => {
  await act(async () => published().openUrl());
  act(() => page().onLoadEnd?.());
  expect(webViewFake.sent).toEqual([{ eventName: 'onLoad', payload: {} }]);
  act(() => page().onNavigation?.({ url: 'https://other.example/', canGoBack: true, canGoForward: false }));
  expect(published()).toMatchObject({ canGoBack: true, canGoForward: false });
  await act(async () => published().openUrl());
  expect(linksFake.opened).toEqual([start, 'https://other.example/']);
  published().goBack();
  expect(webViewFake.sent).toContain('goBack');
});

it('tries the page again that did not load', () => {
  const second = 'https://other.example/second';
  act(() => page().onNavigation?.({ url: second, canGoBack: true, canGoForward: false }));
  act(() => page().onError?.({}));
  webViewFake.reset();
  fireEvent.press(screen.getByRole('button'));
  expect(page().source).toEqual({ uri: second });
});
