import { type Phone, startPhone } from './phone';

const webView = (phone: Phone) => phone.until(() => phone.front().UNSAFE_getByType('WebView' as never));

test('news is filtered by a tag, and an article is read and shared', async () => {
  const phone = await startPhone({ link: '/news' });
  await phone.press('button', 'FILTERS');
  await phone.press('radio', '#light & dark');
  await phone.press('button', 'VIEW ARTICLES');
  await phone.at('ArticlesHome');
  await phone.gone('A pot for two');
  await phone.press('link', /Reading after dark/);
  expect((await webView(phone)).props.source.html).toContain('Reading after dark');
  await phone.press('button', /share/i);
  await phone.until(() =>
    expect(phone.native.shared[0]?.message).toMatch(/^Check the latest news at Lanvoy http/),
  );
});

test('a page that the system has ended in the background is there again on return', async () => {
  const phone = await startPhone({ link: '/news' });
  await phone.press('link', /Reading after dark/);
  const end = async () =>
    phone.fire(await webView(phone), phone.os === 'ios' ? 'contentProcessDidTerminate' : 'renderProcessGone');
  const isThere = () => phone.front().UNSAFE_queryByType('WebView' as never) !== null;
  for (const _ of ['the first time', 'soon after it']) {
    await webView(phone);
    phone.native.appState = 'background';
    await end();
    expect(isThere()).toBe(false);
    phone.native.appState = 'active';
    phone.emit('change', 'active');
    expect((await webView(phone)).props.source.html).toContain('Reading after dark');
  }
  // A page that cannot live is not loaded for ever.
  await end();
  expect(isThere()).toBe(false);
});

test('reading a message opens its target and lowers the badge', async () => {
  const phone = await startPhone({ as: 'Every Member', link: '/user/notifications' });
  await phone.until(() => expect(phone.native.badge).toBe(5));
  await phone.press('button', /^Unread, A new lamp/);
  await phone.at('ProductDetail');
  await phone.until(() => expect(phone.native.badge).toBe(4));
});

test('the help menu opens its pages, and the web shop page a screen', async () => {
  const phone = await startPhone({ link: '/user/help' });
  await phone.press('link', 'Returns');
  await phone.at('MoreMenuItem');

  phone.open('/shop/menu');
  await phone.at('ShopNextLevel');
  const data = JSON.stringify({ type: 'navigate', payload: { url: `${phone.shopUrl}/en-HK/product/1002` } });
  const page = await phone.until(() =>
    phone.front().UNSAFE_getByProps({ bounces: true, allowsLinkPreview: false }),
  );
  phone.fire(page, 'message', { nativeEvent: { data } });
  await phone.at('ProductDetail');
});
