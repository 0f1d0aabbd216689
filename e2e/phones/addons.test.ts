/*
 * Puts a product with a typed message and a mug in a chosen size into one cart, then checks that
 * the cart shows both choices.
 */
import { startPhone } from './phone';

test('shows the greeting message and the selected mug size in the cart', async () => {
  const phone = await startPhone({ link: '/shop/product/1013' });
  await phone.press('radio', 'Handwritten message');
  await phone.type('(Please write greeting message)', 'Many happy returns');
  await phone.press('button', 'Add to Cart');
  await phone.see('Added to your cart.');

  phone.openLink('/shop/product/1006');
  // The lookahead rules out a label that goes on with " -" after "400 ml".
  await phone.press('radio', /^Large, 400 ml(?! -)/);
  await phone.press('button', 'Add to Cart');
  await phone.press('tab', 'Cart, 2');
  await phone.find('link', 'Dipped mug, large');
  await phone.see(/Many happy returns/);
});
