import { type Phone, startPhone } from './phone';

const webView = (phone: Phone) => phone.waitFor(() => phone.getScreen().UNSAFE_getByType('WebView' as never));

test('news is filtered by a tag, and an article is read and shared', async () => {
  const phone = await startPhone({ link: '/news' });
  await phone.press('button', 'FILTERS');
  await phone.press('radio', '#light & dark');
  await phone.press('button', 'VIEW ARTICLES');
  await phone.waitForRoute('ArticlesHome');
  await phone.waitUntilGone('A pot for two');
  await phone.press('link', /Reading after dark/);
  expect((await webView(phone)).props.source.html).toContain('Reading after dark');
  await phone.press('button', /share/i);
  await phone.waitFor(() =>
    expect(phone.native.shared[0]?.message).toMatch(/^Check the latest news at Lanvoy http/),
  );
});

test('a page that the system has ended in the background is there again on return', async () => {
  const phone = await startPhone({ link: '/news' });
  await phone.press('link', /Reading after dark/);
  const end = async () =>
    phone.fireEvent(
      await webView(phone),
      phone.os === 'ios' ? 'contentProcessDidTerminate' : 'renderProcessGone',
    );
  const isThere = () => phone.getScreen().UNSAFE_queryByType('WebView' as never) !== null;
  for (const _ of ['the first time', 'soon after it']) {
    await webView(phone);
    phone.native.appState = 'background';
    await end();
    expect(isThere()).toBe(false);
    phone.native.appState = 'active';
    phone.emitNativeEvent('change', 'active');
    expect((await webView(phone)).props.source.html).toContain('Reading after dark');
  }
  // A page that cannot live is not loaded for ever.
  await end();
  expect(isThere()).toBe(false);
});

test('reading a message opens its target and lowers the badge', async () => {
  const phone = await startPhone({ as: 'Every Member', link: '/user/notifications' });
  await phone.waitFor(() => expect(phone.native.badge).toBe(5));
  await phone.press('button', /^Unread, A new lamp/);
  await phone.waitForRoute('ProductDetail');
  await phone.waitFor(() => expect(phone.native.badge).toBe(4));
});

test('the help menu opens its pages, and the web shop page a screen', async () => {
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
