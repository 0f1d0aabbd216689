/*
 * Changes and empties a cart as a guest, and checks that Checkout leads to a sign-in instead.
 */
import { startPhone } from './phone';

test('lets a guest edit the cart, but requires a sign-in for checkout', async () => {
  const phone = await startPhone({ link: '/shop/product/1009' });
  await phone.press('button', 'Add to Cart');
  await phone.see('Added to your cart.');
  phone.openLink('/cart');
  await phone.press('button', 'Choose Quantity, 1');
  await phone.press('radio', '3');
  await phone.see('Subtotal (3 Items)');

  await phone.press('button', 'Checkout');
  // Accepts each route whose name starts with Login or SignIn, so the test doesn't depend on which
  // sign-in screen comes first.
  await phone.waitFor(() => expect(phone.getRouteName()).toMatch(/^(Login|SignIn)/));
  phone.openLink('/cart');
  await phone.press('button', 'Remove Ash table lamp');
  await phone.see('Your cart is empty.');
});
