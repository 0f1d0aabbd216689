import { startAsMember } from './member-steps';
import type { Phone } from './phone';

/** Checks out a lamp, up to the dialog that asks the customer to confirm the order. */
export async function orderLamp(phone: Phone) {
  phone.openLink('/shop/product/1009');
  await phone.press('button', 'Add to Cart');
  await phone.see('Added to your cart.');
  phone.openLink('/cart');
  await phone.press('button', 'Checkout');
  await phone.press('button', 'Start Shopping');
  await phone.press('radio', /^Standard delivery/);
  await phone.press('checkbox');
  await phone.press('button', 'Continue to Payment');
}

/** Opens the payment page for `method`. */
export async function openPaymentPage(method: string) {
  const phone = await startAsMember();
  await orderLamp(phone);
  await phone.press('button', 'Confirm');
  await phone.press('button', method);
  await phone.waitForRoute('HtmlPaymentForm');
  return phone;
}

export async function retryPayment(phone: Phone) {
  await phone.waitForRoute('CartHome');
  await phone.press('button', 'Checkout');
  await phone.press('button', 'Continue Payment');
  await phone.press('button', 'VISA ****4242');
  await phone.waitForRoute('HtmlPaymentForm');
}

/** Completes the payment on the shop server, because a test can't render the server's payment page. */
export async function completePaymentPage(phone: Phone, outcome: 'paid' | 'failed') {
  const { form } = await phone.waitFor(() => {
    const webViews = phone.getScreen().UNSAFE_getAllByType('WebView' as never);
    return webViews.find(({ props }) => props.source.form)!.props.source;
  });
  await phone.callDevEndpoint('POST', `${form.action.split('/dev/')[1]}/${outcome}`);
}
