import { requestOf } from './harness/web-view';
import { startPhone } from './phone';

test('a guest follows a link to a product, chooses a size and adds it to the cart', async () => {
  const phone = await startPhone();
  phone.openLink('/shop/product/1002');
  await phone.press('button', 'Select Size');
  await phone.press('radio', 'M');
  await phone.press('button', 'Add to Cart');
  await phone.see('Added to your cart.');
  await phone.press('tab', /^Cart/);
  // The message would take the next touch.
  await phone.find('button', 'Checkout');
  expect(phone.readScreen().texts).not.toContain('Added to your cart.');
});

test('a member who is launched into a product writes a review', async () => {
  const phone = await startPhone({ as: 'Every Member', link: '/shop/product/1002' });
  await phone.type('Write a comment...', 'Thick and soft');
  await phone.press('radio', '4 of 5 stars');
  await phone.press('button', /send/i);
  await phone.see('Congrats! Your review was added.');
  await phone.press('button', 'Ok');
  await phone.see('Thick and soft');
});

test('a description opens a relative link, and only after a touch', async () => {
  const phone = await startPhone({ link: '/shop/product/1009' });
  const page = () => phone.waitFor(() => phone.getScreen().UNSAFE_getByType('WebView' as never));
  const follow = async (href: string) => {
    const view = await page();
    const request = requestOf(href, view.props.source);
    if (request) phone.fireEvent(view, 'shouldStartLoadWithRequest', request);
  };
  await follow('/en-HK/product/1014');
  phone.fireEvent(await page(), 'touchEnd', {});
  await follow('/en-HK/product/1002');
  await phone.see('Heavy cotton T-shirt');
  await phone.goBack();
  await phone.see('Ash table lamp');
});

test('the quick-add sheet steps aside for a page that it opens, and returns as it was', async () => {
  const value = { screens: { products: { enable_quick_add_item: true } } };
  const phone = await startPhone({
    prepare: ({ callDevEndpoint }) =>
      callDevEndpoint('PUT', 'settings/theme.mobile.config', { value, merge: true }),
  });
  await phone.press('link', 'Clothes');
  await phone.press('button', 'Choose Method');
  await phone.press('button', 'Start Shopping');
  await phone.press('button', /Heavy cotton T-shirt/);
  await phone.press('button', /^Select Size/);
  await phone.press('radio', 'M');
  await phone.press('button', 'SIZE GUIDE');
  await phone.waitUntilGone('Add to Cart');
  await phone.goBack();
  await phone.press('button', 'Add to Cart');
  await phone.see('Added to your cart.');
});
