/*
 * Plays shoppers on product pages in the phone app, from adding to the cart to writing a review,
 * following links in a description and returning from the size guide. Each test starts its own
 * phone, finds controls by role and name, and ends by checking what the screen shows, so no test
 * relies on the state of another.
 */
import { createLinkRequest } from './harness/web-view';
import { startPhone } from './phone';

test("adds a product in the selected size to a guest's cart", async () => {
  const phone = await startPhone();
  phone.openLink('/shop/product/1002');
  await phone.press('button', 'Select Size');
  await phone.press('radio', 'M');
  await phone.press('button', 'Add to Cart');
  await phone.see('Added to your cart.');
  await phone.press('tab', /^Cart/);
  // The toast must be gone by now. Otherwise, it would intercept the next touch.
  await phone.find('button', 'Checkout');
  expect(phone.readScreen().texts).not.toContain('Added to your cart.');
});

test('publishes a review that a member writes on the product page', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/shop/product/1002' });
  await phone.type('Write a comment...', 'Thick and soft');
  await phone.press('radio', '4 of 5 stars');
  await phone.press('button', /send/i);
  await phone.see('Congrats! Your review was added.');
  await phone.press('button', 'Ok');
  await phone.see('Thick and soft');
});

test('opens a relative link in a product description only if the customer has touched the description', async () => {
  const phone = await startPhone({ link: '/shop/product/1009' });
  const findWebView = () => phone.waitFor(() => phone.getScreen().UNSAFE_getByType('WebView' as never));
  const requestLink = async (href: string) => {
    // Looks the web view up again for each request, so that the props belong to the one now on
    // screen.
    const webView = await findWebView();
    const request = createLinkRequest(href, webView.props.source);
    if (request) phone.fireEvent(webView, 'shouldStartLoadWithRequest', request);
  };
  // Nothing has touched the description yet, so this link must not open. The single step back at
  // the end checks that: had this link added a page, going back from the second product would land
  // there.
  await requestLink('/en-HK/product/1014');
  phone.fireEvent(await findWebView(), 'touchEnd', {});
  await requestLink('/en-HK/product/1002');
  await phone.see('Heavy cotton T-shirt');
  await phone.goBack();
  await phone.see('Ash table lamp');
});

test('restores the quick-add sheet when the customer returns from the size guide', async () => {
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
  // Wait for the sheet to disappear. Otherwise, the later press on the same button could succeed
  // without the sheet ever having been restored.
  await phone.waitUntilGone('Add to Cart');
  await phone.goBack();
  await phone.press('button', 'Add to Cart');
  await phone.see('Added to your cart.');
});
