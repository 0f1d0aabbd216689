import { onPayPage } from './pay-page';
import { startPhone } from './phone';

test('a member closes the confirmation, pays on a web page after a restart, and cancels the order', async () => {
  const phone = await startPhone({ as: 'Every Member', link: '/user/orders' });
  await phone.see(/LV10025|0025/);
  phone.open('/shop/product/1009');
  await phone.press('button', 'Add to Cart');
  await phone.see('Added to your cart.');
  phone.open('/cart');
  await phone.press('button', 'Checkout');
  await phone.press('button', 'Start Shopping');
  await phone.press('radio', /^Standard delivery/);
  await phone.press('checkbox');
  await phone.press('button', 'Continue to Payment');
  await phone.find('button', 'Confirm');
  await phone.back();
  await phone.at('Checkout');

  await phone.press('button', 'Continue to Payment');
  await phone.press('button', 'Confirm');
  await phone.find('button', 'VISA ****4242');
  await phone.restart();
  phone.open('/cart');
  await phone.press('button', 'Checkout');
  await phone.press('button', 'Continue Payment');
  await phone.press('button', 'VISA ****4242');
  await phone.at('HtmlPaymentForm');
  // The outcome arrives in the last moment before the connection is lost.
  phone.setOnline(false);
  await onPayPage(phone, 'paid');
  await phone.see('Thank you for your order');
  phone.setOnline(true);
  await phone.back();
  await phone.at('CheckoutComplete');

  // The list has been open since the start.
  phone.open('/user/orders');
  await phone.press('link', /HK\$680/);
  await phone.press('button', 'Cancel Order');
  await phone.press('button', 'Yes');
  await phone.see('Delivery Status: Cancelled');
});

test('a customer hears on the pay page that the staff have cancelled the order', async () => {
  const phone = await startPhone({ as: 'Every Member', link: '/shop/product/1009' });
  await phone.press('button', 'Add to Cart');
  await phone.see('Added to your cart.');
  phone.open('/cart');
  await phone.press('button', 'Checkout');
  await phone.press('button', 'Start Shopping');
  await phone.press('radio', /^Standard delivery/);
  await phone.press('checkbox');
  await phone.press('button', 'Continue to Payment');
  await phone.press('button', 'Confirm');
  await phone.press('button', 'VISA ****4242');
  await phone.at('HtmlPaymentForm');
  const { records } = await phone.tool('GET', 'records/orders');
  const order = records.find(({ state }: { state: string }) => state === 'pending');
  await phone.tool('PUT', `records/orders/${order.id}`, { state: 'cancelled' });
  await phone.see(/has been cancelled/);
  await phone.press('button', 'OK');
  await phone.at('Checkout');
});

const WECHAT = 'qfpay_overseas___wechat_h5_web_mainland_hk';

describe('a phone with WeChat offers WeChat Pay at the first payment after a start', () => {
  const { env } = process;
  afterEach(() => {
    process.env = env;
  });

  async function toPayment(methods: string) {
    process.env = { ...env, EXPO_PUBLIC_PAYMENT_METHODS: methods };
    const phone = await startPhone({
      as: 'Every Member',
      link: '/shop/product/1009',
      native: { applications: ['weixin'] },
    });
    await phone.press('button', 'Add to Cart');
    await phone.see('Added to your cart.');
    phone.open('/cart');
    await phone.press('button', 'Checkout');
    await phone.press('button', 'Start Shopping');
    await phone.press('radio', /^Standard delivery/);
    await phone.press('checkbox');
    await phone.press('button', 'Continue to Payment');
    await phone.press('button', 'Confirm');
    return phone;
  }

  test('beside another wallet', async () => {
    const phone = await toPayment(`payme___payment_request,${WECHAT}`);
    await phone.find('button', 'Mobile wallet');
    await phone.press('button', 'WeChat Pay');
    await phone.at('HtmlPaymentForm');
  });

  test('and opens its page when it is the only method', async () => {
    const phone = await toPayment(WECHAT);
    await phone.at('HtmlPaymentForm');
  });
});
