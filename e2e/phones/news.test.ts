/*
 * Runs the app on a simulated phone and follows customers through articles, notifications and web
 * pages. The tests launch the app at a link, press controls by role and name, and wait for a route
 * or text before going on. What the screen doesn't show, such as shared items and the badge count,
 * they read through `phone.native`.
 */
import { type Phone, startPhone } from './phone';

/**
 * `UNSAFE_getByType` throws while there is no web view, so `waitFor` retries for up to 30 seconds.
 * Call this again after a reload, because an element found earlier belongs to the page that has
 * gone.
 */
const findWebView = (phone: Phone) =>
  phone.waitFor(() => phone.getScreen().UNSAFE_getByType('WebView' as never));

test('shares an article from the filtered news list', async () => {
  const phone = await startPhone({ link: '/news' });
  await phone.press('button', 'FILTERS');
  await phone.press('radio', '#light & dark');
  await phone.press('button', 'VIEW ARTICLES');
  await phone.waitForRoute('ArticlesHome');
  // The route name says nothing about the filter, so wait until a text that the filter excludes
  // has gone.
  await phone.waitUntilGone('A pot for two');
  await phone.press('link', /Reading after dark/);
  expect((await findWebView(phone)).props.source.html).toContain('Reading after dark');
  await phone.press('button', /share/i);
  // The message is undefined until something has been shared. `toMatch` then throws, which makes
  // `waitFor` try again.
  await phone.waitFor(() =>
    expect(phone.native.sharedItems[0]?.message).toMatch(/^Check the latest news at Lanvoy http/),
  );
});

test('reloads a web page if the system terminated it while the app was in the background', async () => {
  const phone = await startPhone({ link: '/news' });
  await phone.press('link', /Reading after dark/);
  const terminateWebView = async () =>
    phone.fireEvent(
      await findWebView(phone),
      phone.os === 'ios' ? 'contentProcessDidTerminate' : 'renderProcessGone',
    );
  const hasWebView = () => phone.getScreen().UNSAFE_queryByType('WebView' as never) !== null;
  // The second round checks that one reload doesn't use up the chance of another.
  for (const _ of ['the first time', 'soon after it']) {
    await findWebView(phone);
    // Has to come before the termination, so that the app counts as in the background when the
    // event arrives.
    phone.native.appState = 'background';
    await terminateWebView();
    expect(hasWebView()).toBe(false);
    phone.native.appState = 'active';
    phone.emitNativeEvent('change', 'active');
    expect((await findWebView(phone)).props.source.html).toContain('Reading after dark');
  }
  // Terminate the page again while the app is in the foreground. A page that crashes there would probably
  // crash again, so the app must not reload it.
  await terminateWebView();
  expect(hasWebView()).toBe(false);
});

test('lowers the badge count when the customer opens the product that an unread message links to', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/user/notifications' });
  // Wait for the initial 5, so that the 4 below proves a drop by one.
  await phone.waitFor(() => expect(phone.native.badgeCount).toBe(5));
  await phone.press('button', /^Unread, A new lamp/);
  await phone.waitForRoute('ProductDetail');
  await phone.waitFor(() => expect(phone.native.badgeCount).toBe(4));
});

test('opens the product screen when a web page requests it', async () => {
  const phone = await startPhone({ link: '/user/help' });
  await phone.press('link', 'Returns');
  await phone.waitForRoute('MoreMenuItem');

  phone.openLink('/shop/menu');
  await phone.waitForRoute('ShopNextLevel');
  const data = JSON.stringify({ type: 'navigate', payload: { url: `${phone.shopUrl}/en-HK/product/1002` } });
  const page = await phone.waitFor(() =>
    phone.getScreen().UNSAFE_getByProps({ bounces: true, allowsLinkPreview: false }),
  );
  phone.fireEvent(page, 'message', { nativeEvent: { data } });
  await phone.waitForRoute('ProductDetail');
});
