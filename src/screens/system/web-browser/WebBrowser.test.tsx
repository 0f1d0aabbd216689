/*
 * Tests the in-app browser with fakes for the web view, the device and external links. Before each
 * test, a new `BrowserHome` screen opens `startUrl`. The tests then call the handlers that the
 * screen gave to the fake web view, and check the resulting source, navigation or opened links.
 * `onRequest` returns true to let the web view load a URL and false to stop it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { logger } from '@/core/logger';
import { SystemSettingService } from '@/core/settings';
import { renderScreen } from '@/navigation/render-screen';
import { device } from '@/platform/device';
import { deviceFake } from '@/platform/device/fake';
import { linksFake } from '@/platform/links/fake';
import { webViewFake } from '@/platform/web-view/fake';

// Lets a test skip the time during which repeated links are ignored.
jest.useFakeTimers();
jest.spyOn(logger, 'warn').mockImplementation(() => {});

/**
 * The last word has non-ASCII letters, so that a test can request the encoded form, which ends in
 * `gr%C3%B6%C3%9Fe`.
 */
const startUrl = 'https://shop.example/en-HK/articles/größe';
const productUrl = 'https://shop.example/en-HK/product/7';
const push = jest.fn();
/**
 * Returns the route's parameters, where the screen provides `openUrl`, `goBack` and the history
 * flags.
 */
let getParams: () => any;

/**
 * Looks up the page on each call, so that the tests see the current source and handlers.
 */
const getPage = () => webViewFake.page!;
const requestUrl = (url: string, mainUrl?: string) => getPage().onRequest!({ url, mainUrl });

beforeEach(async () => {
  jest.clearAllMocks();
  webViewFake.reset();
  linksFake.reset();
  // Makes shop.example the app's own site. Its links can open app screens, but the same path on
  // other.example can't.
  SystemSettingService.register({
    systemSettings: [{ name: 'frontend.site_url', value: 'https://shop.example' }],
  });
  getParams = (await renderScreen('BrowserHome', { pageUrl: startUrl }, { push })).getParams;
});

it('opens links in the matching screen, or in the web view if there is none', () => {
  expect(requestUrl(encodeURI(startUrl))).toBe(true);
  expect(requestUrl('https://shop.example/en-HK/terms')).toBe(true);
  expect(requestUrl('https://other.example/en-HK/product/7')).toBe(true);
  // With a `mainUrl` that differs from the requested URL, even a product link stays in the web
  // view.
  expect(requestUrl(productUrl, startUrl)).toBe(true);
  expect(push).not.toHaveBeenCalled();

  expect(requestUrl(productUrl)).toBe(false);
  expect(push.mock.calls).toEqual([['ProductDetail', { productId: '7' }]]);
  // Nobody is signed in, so the login modal opens instead and receives the profile route as the
  // attempted target.
  requestUrl('https://shop.example/en-HK/account/profile');
  expect(push).toHaveBeenLastCalledWith('LoginRegisterModal', {
    attemptedPathAndParams: { routeName: 'Profile', params: {} },
  });
});

it("opens a linked screen only once, even if the web view requests the link's URL repeatedly", () => {
  expect([requestUrl('about:blank'), requestUrl('https://shop.example/en-HK/terms')]).toEqual([false, true]);
  // The second request repeats product 7 and opens nothing. Product 8 is a different link, so two
  // screens open in total.
  expect([requestUrl(productUrl), requestUrl(productUrl), requestUrl(productUrl.replace('7', '8'))]).toEqual([
    false,
    false,
    false,
  ]);
  expect(push).toHaveBeenCalledTimes(2);
  // After 400 ms, a repeated link counts as a new press, so product 8 opens again.
  jest.advanceTimersByTime(400);
  requestUrl(productUrl.replace('7', '8'));
  expect(push).toHaveBeenCalledTimes(3);
});

it('opens phone links outside the app, and blocks unsafe URLs', async () => {
  // All three are kept out of the web view, but only the phone link is passed to the system.
  for (const url of ['tel:+85212345678', 'javascript:alert(1)', 'file:///etc/hosts']) {
    expect(requestUrl(url)).toBe(false);
  }
  // Links open asynchronously, so let pending promises settle before checking them.
  await act(async () => {});
  expect(linksFake.openedTargets).toEqual(['tel:+85212345678']);
});

it('upgrades http URLs to https, unless the site redirects back to http', async () => {
  await renderScreen('BrowserHome', { pageUrl: 'http://other.example/' }, { push });
  expect(getPage().source).toEqual({ uri: 'https://other.example/' });
  // The site has sent the upgraded URL back to http. Upgrading it again would cause an endless
  // loop, so http is allowed.
  expect(getPage().onRequest!({ url: 'http://other.example/', isUnprompted: true })).toBe(true);
  // Many servers redirect to http when they add a missing trailing slash. The app must upgrade the redirect's
  // URL to https too.
  const folderUrl = 'http://other.example/folder/';
  // The first request lacks the slash, so the redirect to the URL with the slash counts as new and
  // is upgraded. Only when that same URL returns to http is it loaded as it is.
  act(() => void requestUrl(folderUrl.slice(0, -1)));
  act(() => void expect(getPage().onRequest!({ url: folderUrl, isUnprompted: true })).toBe(false));
  expect(getPage().source).toEqual({ uri: 'https://other.example/folder/' });
  expect(getPage().onRequest!({ url: folderUrl, isUnprompted: true })).toBe(true);

  // These requests aren't marked `isUnprompted`, so the first URL is upgraded again when it is
  // requested a second time.
  for (const url of ['http://third.example/a', 'http://third.example/b', 'http://third.example/a']) {
    act(() => void expect(requestUrl(url)).toBe(false));
    expect(getPage().source).toEqual({ uri: url.replace('http', 'https') });
  }
  // Android's web view can't display PDFs, so they open outside the app.
  device.os = 'android';
  // The query after `.pdf` must not prevent the file type from being recognized.
  await act(async () => void expect(requestUrl('https://other.example/terms.pdf?v=2')).toBe(false));
  // Back on the fake's default platform, the same PDF loads in the web view, so no second link is
  // opened.
  deviceFake.reset();
  expect(requestUrl('https://other.example/terms.pdf?v=2')).toBe(true);
  expect(linksFake.openedTargets).toEqual(['https://other.example/terms.pdf?v=2']);
});

it('supports going back and opening the current page in the system browser', async () => {
  // Before any navigation, `openUrl` opens the start URL. Later it opens the URL that the web view
  // reported last.
  await act(async () => getParams().openUrl());
  act(() => getPage().onLoadEnd?.());
  expect(webViewFake.commands).toEqual([{ eventName: 'onLoad', payload: {} }]);
  act(() =>
    getPage().onNavigation?.({ url: 'https://other.example/', canGoBack: true, canGoForward: false }),
  );
  expect(getParams()).toMatchObject({ canGoBack: true, canGoForward: false });
  await act(async () => getParams().openUrl());
  expect(linksFake.openedTargets).toEqual([startUrl, 'https://other.example/']);
  getParams().goBack();
  expect(webViewFake.commands).toContain('goBack');
});

it('retries the page that failed to load, not the start page', () => {
  const secondUrl = 'https://other.example/second';
  // The error event below contains no URL, so the screen has to remember this one for the retry.
  act(() => getPage().onNavigation?.({ url: secondUrl, canGoBack: true, canGoForward: false }));
  act(() => getPage().onError?.({}));
  webViewFake.reset();
  fireEvent.press(screen.getByRole('button'));
  expect(getPage().source).toEqual({ uri: secondUrl });
});
